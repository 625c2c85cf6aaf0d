/** Writes every sound of the app: `npm run sounds`, or a few: `npm run sounds -- vov`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { mp3 } from './sounds/mp3';
import { effects, loops, streams } from './sounds/score';
import type { Wave } from './sounds/synth';
import { master, trim } from './sounds/synth';
import { croupier } from './sounds/voice';

const root = join(__dirname, '..');

async function main(chosen: string[]) {
  const save = async (file: string, sound: () => Wave, quality: number) => {
    if (chosen.length > 0 && !chosen.some((name) => file.endsWith(`/${name}`))) return;
    mkdirSync(join(root, dirname(file)), { recursive: true });
    writeFileSync(join(root, `${file}.mp3`), await mp3(sound(), quality));
  };
  // Music stays behind what happens on the screen.
  const quiet = 0.15;

  for (const [name, play] of Object.entries(effects)) {
    await save(`assets/sounds/${name}`, () => trim(master(play())), 6);
  }
  for (const [name, say] of Object.entries(croupier)) {
    await save(`assets/sounds/${name}`, () => master(say()), 7);
  }
  for (const [name, play] of Object.entries(loops)) {
    await save(`assets/sounds/${name}`, () => master(play(), quiet), 7);
  }
  for (const [name, play] of Object.entries(streams)) {
    await save(`assets/medias/${name}`, () => master(play(), quiet), 7);
  }
  writeFileSync(join(root, 'src/shared/ui/soundFiles.ts'), table());
}

function table(): string {
  const names = Object.keys({ ...effects, ...loops, ...croupier }).sort();
  return [
    '// Written by scripts/make-sounds.ts',
    'export const soundFiles = {',
    ...names.map((name) => `  ${name}: require('../../../assets/sounds/${name}.mp3'),`),
    '} satisfies Record<string, string | number>;',
    '',
    'export type SoundName = keyof typeof soundFiles;',
    '',
  ].join('\n');
}

void main(process.argv.slice(2));
