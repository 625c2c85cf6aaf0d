import { letter, mentionsIn, namesWithStop } from '../ui/links';

const hashtag = new RegExp(`#[${letter}]+`, 'g');
const lastHashtag = new RegExp(`#[${letter}]+$`);

/** With their "#", each as often as it stands there. */
export function hashtagsIn(text: string): string[] {
  return text.match(hashtag) ?? [];
}

/** The mention that the text ends with, with the sign before its "@"; empty when there is none. */
export function typedMention(text: string): string {
  const last = mentionsIn(text).at(-1) ?? '';
  return text.endsWith(last) ? last : '';
}

/** The hashtag that the text ends with, without its "#". */
export function typedHashtag(text: string): string {
  return lastHashtag.exec(text)?.[0].slice(1) ?? '';
}

/** The text with this member in place of the mention being typed. */
export function withMention(text: string, pseudo: string): string {
  const name = pseudo.trim();
  if (name.endsWith('.')) namesWithStop.add(name);
  return `${text.slice(0, text.lastIndexOf('@'))}@${name}`;
}

export function withHashtag(text: string, name: string): string {
  return text.replace(lastHashtag, () => `#${name} `);
}
