import { spawnSync } from 'node:child_process';
import type { Wave } from './synth';
import { rate, room, trim } from './synth';

const words: Record<string, string> = {
  rouge: 'rouge',
  noir: 'noir',
  vert: 'vert',
  roulette_pair: 'pair',
  roulette_impair: 'impair',
};
for (let number = 0; number <= 36; number++) words[`r_${number}`] = String(number);

/** The night room's croupier. Speaking needs the program `espeak-ng`. */
export const croupier = Object.fromEntries(
  Object.entries(words).map(([name, text]) => [name, () => say(text)]),
);

function say(text: string): Wave {
  const spoken = spawnSync('espeak-ng', ['-v', 'fr+f2', '-s', '135', '-p', '42', '--stdout', text]);
  if (spoken.error) throw new Error('Install espeak-ng to make the voices of the roulette.');
  return room(trim(resample(readWav(spoken.stdout))), 0.12, 0.7);
}

interface Recording {
  samples: Wave;
  hertz: number;
}

function readWav(file: Buffer): Recording {
  const samples = new Float32Array((file.length - 44) >> 1);
  return {
    samples: samples.map((_, i) => file.readInt16LE(44 + 2 * i) / 32768),
    hertz: file.readUInt32LE(24),
  };
}

function resample({ samples, hertz }: Recording): Wave {
  const step = hertz / rate;
  return Float32Array.from({ length: Math.floor(samples.length / step) - 1 }, (_, i) => {
    const at = Math.floor(i * step);
    const part = i * step - at;
    return samples[at]! * (1 - part) + (samples[at + 1] ?? 0) * part;
  });
}
