/** As much as a voice needs. */
const perSecond = 16_000;

/** A recording as plain samples, which every phone and browser can play. */
export async function waveFile(recording: Blob): Promise<Blob> {
  const reader = new OfflineAudioContext(1, 1, perSecond);
  const sound = await reader.decodeAudioData(await recording.arrayBuffer());
  const samples = Int16Array.from(
    sound.getChannelData(0),
    (sample) => Math.max(-1, Math.min(1, sample)) * 0x7fff,
  );
  return new Blob([headOf(samples.byteLength), samples], { type: 'audio/wav' });
}

/** One voice, 16 bits a sample. */
function headOf(size: number): ArrayBuffer {
  const head = new DataView(new ArrayBuffer(44));
  const words = (at: number, text: string) =>
    [...text].forEach((letter, place) => head.setUint8(at + place, letter.charCodeAt(0)));
  words(0, 'RIFF');
  head.setUint32(4, 36 + size, true);
  words(8, 'WAVEfmt ');
  head.setUint32(16, 16, true);
  head.setUint16(20, 1, true);
  head.setUint16(22, 1, true);
  head.setUint32(24, perSecond, true);
  head.setUint32(28, 2 * perSecond, true);
  head.setUint16(32, 2, true);
  head.setUint16(34, 16, true);
  words(36, 'data');
  head.setUint32(40, size, true);
  return head.buffer;
}
