import type { Effect } from '../../shared/ask/useParty';
import { changed, text } from '../../shared/net/shapes';

/** One, whatever another device sends in its place. */
export const emoji = changed(text, (shown) => (shown.length > 16 ? '' : shown));

/** What players show each other above their faces. */
export interface Emojis {
  /** By player; an empty text is none any more. */
  shown: Readonly<Record<string, string>>;
  /** The member has just shown one. */
  areLocked: boolean;
}

export const noEmojis: Emojis = { shown: {}, areLocked: false };

export type EmojiEvent =
  { type: 'emoji'; emoji: string } | { type: 'emojiOver'; idUser: string } | { type: 'emojiFree' };

type Changed = [Emojis, ...Effect<EmojiEvent>[]];

/** A player shows one; it stays for so many milliseconds. */
export function showEmoji(emojis: Emojis, idUser: string, emoji: string, stays = 5000): Changed {
  return [
    { ...emojis, shown: { ...emojis.shown, [idUser]: emoji } },
    { after: stays, tell: { type: 'emojiOver', idUser }, as: `emoji ${idUser}` },
  ];
}

/** `send` is how the others hear of the member's own; the next one must wait for `lock` milliseconds. */
export function emojiStep(
  emojis: Emojis,
  event: EmojiEvent,
  own: { idUser: string; lock: number; send: (emoji: string) => Effect<never> },
): Changed {
  if (event.type === 'emojiOver') {
    return [{ ...emojis, shown: { ...emojis.shown, [event.idUser]: '' } }];
  }
  if (event.type === 'emojiFree') return [{ ...emojis, areLocked: false }];
  if (emojis.areLocked) return [emojis];
  return [
    ...showEmoji({ ...emojis, areLocked: true }, own.idUser, event.emoji),
    { after: own.lock, tell: { type: 'emojiFree' }, as: 'emojis' },
    own.send(event.emoji),
  ];
}
