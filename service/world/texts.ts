import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The paragraphs of a file of `texts/`, line by line. Lines that begin with // are notes. */
export function paragraphs(file: string): string[][] {
  return readFileSync(join(__dirname, 'texts', file), 'utf8')
    .replace(/^\/\/.*\n/gm, '')
    .split(/\n{2,}/)
    .map((paragraph) => paragraph.split('\n').filter(Boolean))
    .filter((lines) => lines.length);
}

/** "trend color=5" becomes {trend: '', color: '5'}. */
export function marksOf(words: string[]): Record<string, string | undefined> {
  return Object.fromEntries(
    words.map((word) => {
      const [name = '', value = ''] = word.split('=');
      return [name, value];
    }),
  );
}

/** As members type it in a hurry: without accents, capitals and blanks around it. */
export const plain = (text: string): string =>
  text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().trim();

/** A name as others read it: blanks that push the username out of sight, and signs that nobody sees, are none. */
export const nameOf = (text: string): string =>
  text
    .replace(/[\s\u00ad\u115f\u1160\u17b4\u17b5\u180e\u200b\u2060-\u2064\u2800\u3164\uffa0]+/g, ' ')
    .trim();

const LETTERS = 'a-zA-ZàèìòùÀÈÌÒÙáéíóúýÁÉÍÓÚÝâêîôûÂÊÎÔÛãñõÃÑÕäëïöüÿÄËÏÖÜŸçÇßØøÅåÆæœ';

export function hashtagsIn(text: string): string[] {
  const tags = text.match(new RegExp(`#[${LETTERS}]+`, 'g')) ?? [];
  return [...new Set(tags.map((tag) => tag.slice(1).toLowerCase()))];
}

export function mentionsIn(text: string): string[] {
  return [...text.matchAll(/(?<![a-zA-Z0-9_])@([a-zA-Z0-9_.+-]+)/g)].map((match) => match[1]!);
}
