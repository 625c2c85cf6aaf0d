import type { Messages } from '../texts';

type Words = Record<keyof (typeof Messages)['FR'], string>;

/** "2 nouveaux messages"; of the last one it tells when it is something else than words. */
export function newMessages(count: number, texts: Words, type = 'text'): string {
  const kinds = { audio: texts.voice, image: texts.photo, call: texts.missedCall };
  const kind = Object.hasOwn(kinds, type) && kinds[type as keyof typeof kinds];
  const messages = `${count} ${count === 1 ? texts.newMessage : texts.newMessages}`;
  return kind ? `${messages} (${kind})` : messages;
}
