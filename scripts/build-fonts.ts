/**
 * Writes the app's fonts: `npm run fonts`, after a new icon name in `pictures.ts` or `extraIcons.ts`.
 * The same names always give the same files.
 */
import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import subsetFont from 'subset-font';
import { extraIcons } from '../src/shared/ui/pictures/extraIcons';
import { morePictures } from '../src/shared/ui/pictures/morePictures';
import { pictures } from '../src/shared/ui/pictures/pictures';
import { renameFont } from './fontNames';

const root = join(__dirname, '..');
const modules = join(root, 'node_modules');

/** Every page fetches what French and English are written with. */
const usual: Span[] = [
  [0x20, 0x7e],
  [0xa0, 0xff],
  [0x152, 0x153],
  [0x2000, 0x206f],
  [0x20ac],
  [0x2122],
];
/** A browser fetches other letters of the Latin world, and currencies, when somebody writes them. */
const rare: Span[] = [
  [0x100, 0x151],
  [0x154, 0x24f],
  [0x20a0, 0x20ab],
  [0x20ad, 0x20bf],
];
/** Phones have the file already: Vietnamese, stacked accents, arrows and fractions too. */
const letters = [
  ...range(...usual, ...rare),
  ...range([0x2b0, 0x304], [0x1e00, 0x1eff], [0x2070, 0x209f], [0x2150, 0x215f], [0x2190, 0x2193]),
];

const weights = [
  ['Regular', '400Regular'],
  ['Medium', '500Medium'],
  ['SemiBold', '600SemiBold'],
  ['Bold', '700Bold'],
] as const;

/** Another font of the machine may draw them in black: under the same name the coloured one is first. */
const colouredEmoji = (name: string) =>
  `@font-face { font-family: '${name}'; ` +
  `src: ${['Noto Color Emoji', 'Apple Color Emoji', 'Segoe UI Emoji'].map((font) => `local('${font}')`).join(', ')}; ` +
  'unicode-range: U+200D, U+20E3, U+231A-23FF, U+2600-27BF, U+2B00-2BFF, U+FE0F, U+1F000-1FAFF, U+E0020-E007F; }';

async function main() {
  const rules = ['/* Written by scripts/build-fonts.ts */'];
  for (const [weight, folder] of weights) {
    const name = `SignikaNegative-${weight}`;
    const source = join(
      modules,
      `@expo-google-fonts/signika-negative/${folder}/SignikaNegative_${folder}.ttf`,
    );
    const font = readFileSync(source);
    await writePhoneFont(name, font, letters);
    for (const [file, spans] of [
      [name, usual],
      [`${name}-rare`, rare],
    ] as const) {
      await writeWebFont(file, font, range(...spans));
      rules.push(fontFace(name, 'swap', file, spans));
    }
    rules.push(colouredEmoji(name));
  }

  const codes = iconCodes();
  const font = readFileSync(join(modules, '@mdi/font/fonts/materialdesignicons-webfont.ttf'));
  await writePhoneFont('RoziderIcons', font, [...codes.values()]);
  await writeWebFont('RoziderIcons', font, [...codes.values()]);
  rules.push(fontFace('RoziderIcons', 'block'));

  write('public/fonts/fonts.css', rules.join('\n') + '\n');
  write('src/shared/ui/pictures/glyphs.ts', glyphTable(codes));
  console.log(`${codes.size} icons, ${weights.length} weights of type`);
}

/** The icons in use, in the order of their names, with their places in the font. */
function iconCodes(): Map<string, number> {
  const css = readFileSync(join(modules, '@mdi/font/css/materialdesignicons.css'), 'utf8');
  const all = new Map<string, number>();
  for (const [, name = '', code = ''] of css.matchAll(
    /\.mdi-([\w-]+)::before\s*{\s*content:\s*"\\(\w+)"/g,
  )) {
    all.set(name, parseInt(code, 16));
  }
  const used = new Set<string>(extraIcons);
  for (const drawing of Object.values({ ...pictures, ...morePictures }))
    if ('icon' in drawing) used.add(drawing.icon);

  const unknown = [...used].filter((name) => !all.has(name));
  if (unknown.length) throw new Error(`No such icon: ${unknown.join(', ')}`);
  return new Map([...used].sort().map((name) => [name, all.get(name) ?? 0]));
}

/** Names and places as one short text, since every page fetches it before its first screen. */
function glyphTable(codes: Map<string, number>): string {
  let last = 0;
  const places = [...codes]
    .sort(([, one], [, other]) => one - other)
    .map(([name, code]) => {
      const step = (code - last).toString(36);
      last = code;
      return `${name} ${step}`;
    });
  return [
    '// Written by scripts/build-fonts.ts',
    'export type IconName =',
    ...[...codes.keys()].map((name, row) => `  | '${name}'${row === codes.size - 1 ? ';' : ''}`),
    '',
    '/** Each icon and how far it stands behind the one before it in the font. */',
    'const places = `',
    ...places,
    '`;',
    '',
    'export const glyphs = {} as Record<IconName, string>;',
    'let code = 0;',
    'for (const [, name, step] of places.matchAll(/(\\S+) (\\S+)/g)) {',
    '  code += parseInt(step!, 36);',
    '  glyphs[name as IconName] = String.fromCodePoint(code);',
    '}',
    '',
  ].join('\n');
}

function fontFace(name: string, display: 'swap' | 'block', file = name, spans: Span[] = []) {
  const source = `url(/fonts/${file}.woff2) format('woff2')`;
  const codes = spans.map(([from, to = from]) => `U+${from.toString(16)}-${to.toString(16)}`);
  const only = codes.length ? ` unicode-range: ${codes.join(', ')};` : '';
  return `@font-face { font-family: '${name}'; src: ${source}; font-display: ${display};${only} }`;
}

const slim = { noHinting: true, noLayoutClosure: true };

async function writePhoneFont(name: string, source: Buffer, codes: number[]) {
  const letters = String.fromCodePoint(...codes);
  const font = await subsetFont(source, letters, { ...slim, targetFormat: 'truetype' });
  write(`assets/fonts/${name}.ttf`, renameFont(font, name));
}

async function writeWebFont(name: string, source: Buffer, codes: number[]) {
  const letters = String.fromCodePoint(...codes);
  const font = await subsetFont(source, letters, { ...slim, targetFormat: 'woff2' });
  write(`public/fonts/${name}.woff2`, font);
}

type Span = [from: number, to?: number];

function range(...spans: Span[]): number[] {
  return spans.flatMap(([from, to = from]) =>
    Array.from({ length: to - from + 1 }, (_, i) => from + i),
  );
}

/** A file is replaced in one step, so that several people may run this at once. */
function write(file: string, content: string | Buffer) {
  const path = join(root, file);
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(`${path}.${process.pid}`, content);
  renameSync(`${path}.${process.pid}`, path);
}

void main();
