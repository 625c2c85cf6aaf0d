import { createMp3Encoder } from 'wasm-media-encoders';
import type { Wave } from './synth';
import { rate } from './synth';

const samplesInFrame = 1152;
const encoderDelay = 576;

/** An MP3 that says how long it is and where its sound starts, so that loops have no gap. */
export async function mp3(sound: Wave, quality: number): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, vbrQuality: quality });
  // The encoder hands out its own memory: copy before it writes there again.
  const frames = [Buffer.from(encoder.encode([sound])), Buffer.from(encoder.finalize())];
  const body = Buffer.concat(frames);
  return Buffer.concat([infoFrame(body, sound.length), body]);
}

function infoFrame(body: Buffer, samples: number): Buffer {
  const count = countFrames(body);
  const padding = Math.max(0, count * samplesInFrame - encoderDelay - samples);
  // A silent frame of 64 kbit/s with the header of the others.
  const frame = Buffer.alloc(288);
  body.copy(frame, 0, 0, 4);
  frame[2] = (frame[2]! & 0x0d) | 0x50;
  frame.write('Xing', 21, 'latin1');
  frame.writeUInt32BE(3, 25);
  frame.writeUInt32BE(count, 29);
  frame.writeUInt32BE(body.length + frame.length, 33);
  frame.write('LAME3.100', 37, 'latin1');
  frame.writeUIntBE(encoderDelay * 4096 + Math.min(padding, 4095), 58, 3);
  return frame;
}

function countFrames(body: Buffer): number {
  const kilobits = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];
  let count = 0;
  for (let at = 0; at + 4 <= body.length; count++) {
    const bits = body[at + 2]!;
    at += Math.floor((144000 * kilobits[bits >> 4]!) / rate) + ((bits >> 1) & 1);
  }
  return count;
}
