/**
 * Sounds made on the spot, as WAV. `voice-SEED-SECONDS.wav` murmurs like somebody talking in the next
 * room, `melody-SEED-SECONDS.wav` plays a small tune, the others are the effects of the sound box.
 */

const RATE = 11025;

/**
 * The level at a moment in seconds, meant to lie between -1 and 1; `wav` cuts off what goes
 * beyond.
 */
type Wave = (time: number) => number;

const sine = (frequency: number, time: number) => Math.sin(2 * Math.PI * frequency * time);
const fading = (time: number, speed: number) => Math.exp(-time * speed);

/**
 * Plays the pitches one after another and holds the last to the end: in 'tada.wav' the fourth
 * starts at 3 × 0.16 = 0.48 s and rings until 1.4 s.
 */
const notes = (pitches: number[], length: number): Wave => {
  return (time) => {
    const index = Math.min(Math.floor(time / length), pitches.length - 1);
    const pitch = pitches[index]!;
    // Counted from the note's own start, so that each note is struck afresh.
    const since = time - index * length;
    return (sine(pitch, time) * 0.6 + sine(pitch * 2, time) * 0.2) * fading(since, 3);
  };
};

/**
 * `notes` runs while the map is being built and must stand above it; `noise`, further down, is
 * called only once a wave is sampled.
 */
const effects = new Map(
  Object.entries<[seconds: number, Wave]>({
    'tada.wav': [1.4, notes([523, 659, 784, 1047], 0.16)],
    'klaxon.wav': [0.9, (t) => Math.sign(sine(311, t)) * 0.25 + Math.sign(sine(370, t)) * 0.25],
    'rate.wav': [1.8, notes([392, 370, 349, 330], 0.36)],
    'ding.wav': [1.2, (t) => sine(1319, t) * fading(t, 4) * 0.8],
    'bip.wav': [0.8, (t) => sine(1000, t) * 0.5],
    'laser.wav': [0.6, (t) => sine(1800 * fading(t, 3), t) * fading(t, 3) * 0.7],
    'roulement.wav': [1.5, (t) => noise(t) * (0.35 + 0.35 * Math.abs(sine(14, t))) * (0.3 + t / 2)],
    'goutte.wav': [0.4, (t) => sine(500 + 2400 * t, t) * fading(t, 9) * 0.8],
  }),
);

const scale = [262, 294, 330, 392, 440, 523, 587, 659];

/** The file's sound, undefined when no sound bears that name. */
export function makeSound(file: string): Buffer | undefined {
  const effect = effects.get(file);
  if (effect) return wav(...effect);
  // Lengths from 0 to 30 match, 31 doesn't. The limit bounds the buffer: 30 s take 30 × 11025 × 2
  // + 44 = 661544 bytes.
  const [, kind, seed, length] = /^(voice|melody)-(\d{1,4})-([12]?\d|30)\.wav$/.exec(file) ?? [];
  if (!kind) return undefined;
  // A length of 0 gives one second.
  const seconds = Math.max(Number(length), 1);
  return wav(seconds, kind === 'voice' ? murmur(Number(seed)) : tune(Number(seed), seconds));
}

/**
 * Four notes a second. At most 120 steps stay below the factor 131, so neighbouring seeds never
 * share a draw.
 */
function tune(seed: number, seconds: number): Wave {
  const pitches = Array.from(
    { length: seconds * 4 },
    (_, step) => scale[Math.floor(draw(seed * 131 + step) * scale.length)]!,
  );
  return notes(pitches, 0.25);
}

/** Syllables of changing pitch and colour, with a breath now and then. */
function murmur(seed: number): Wave {
  const pitch = 105 + (seed % 5) * 24;
  return (time) => {
    const syllable = Math.floor(time * 5);
    // One draw decides both silence and pitch: what isn't silent is at least 0.16, so the tone
    // lies between 0.948 and 1.2 times the pitch.
    const chance = draw(seed * 977 + syllable);
    if (chance < 0.16) return 0;
    const since = time * 5 - syllable;
    const tone = pitch * (0.9 + chance * 0.3);
    const vowel = 380 + draw(seed + syllable * 31) * 900;
    let sum = 0;
    for (let harmonic = 1; harmonic <= 12; harmonic++) {
      const frequency = tone * harmonic;
      // Harmonics near the vowel's frequency are the loudest; 160 Hz away they have half the
      // strength.
      sum += sine(frequency, time) / (1 + Math.abs(frequency - vowel) / 160);
    }
    // The sine is 0 at both ends of a syllable, so it swells and fades without a click.
    return sum * Math.sin(Math.PI * since) ** 0.6 * 0.32;
  };
}

const noise = (time: number) => draw(Math.floor(time * RATE)) * 2 - 1;

/** From 0 to 1, the same for the same number. */
function draw(number: number): number {
  const value = Math.sin(number * 12.9898) * 43758.5453;
  return value - Math.floor(value);
}

/** So many seconds of a sound, from a moment on; what isn't a WAV stays whole. */
export function partOf(file: Buffer, from: number, seconds: number): Buffer {
  // Without 'data' the search gives -1, so `head` is 7 and the file is returned whole.
  const head = file.indexOf('data') + 8;
  if (head < 44 || file.toString('latin1', 8, 12) !== 'WAVE') return file;
  const [rate, frame] = [file.readUInt32LE(28), file.readUInt16LE(32)];
  // Rounded down to a whole frame, or samples would be split: at 22050 bytes a second and 2 a
  // frame, 1.5 s gives 33074, not 33075.
  const start = head + Math.floor((from * rate) / frame) * frame;
  const content = file.subarray(start, start + seconds * rate);
  // `concat` copies, so the lengths written next leave the original untouched.
  const part = Buffer.concat([file.subarray(0, head), content]);
  part.writeUInt32LE(part.length - 8, 4);
  part.writeUInt32LE(content.length, head - 4);
  return part;
}

function wav(seconds: number, wave: Wave): Buffer {
  const count = Math.round(seconds * RATE);
  const file = Buffer.alloc(44 + count * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + count * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(count * 2, 40);
  for (let index = 0; index < count; index++) {
    // Clipped and scaled to 32000, a level stays within the 16 bits that `writeInt16LE` accepts.
    const level = Math.max(-1, Math.min(1, wave(index / RATE)));
    file.writeInt16LE(Math.round(level * 32000), 44 + index * 2);
  }
  return file;
}
