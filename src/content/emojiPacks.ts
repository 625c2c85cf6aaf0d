/** Pairs of emojis that posts are answered with, by their number: for liking it, and for not liking it. */
export const emojiPacks = [
  ['👍', '👎'],
  ['❤️', '💔'],
  ['😂', '😭'],
  ['🙂', '🙁'],
  ['😌', '😔'],
  ['✔️', '❌'],
  ['😍', '🤮'],
  ['🕺', '💃'],
  ['📈', '📉'],
  ['🥰', '🤬'],
  ['😛', '😦'],
  ['😇', '😈'],
  ['😏', '😒'],
  ['😬', '🤥'],
  ['♀️', '♂️'],
  ['🤓', '😎'],
  ['👩‍❤️‍💋‍👨', '🌪️'],
  ['🎉', '💤'],
  ['🥶', '🥵'],
] as const;

/** For the reaction bar, numbered from 1: the emojis of all packs but the first, in a row. */
export const barEmojis = emojiPacks.slice(1).flat();

/** The pack that a single emoji comes with. */
export function packOfBarEmoji(number: number): number {
  return Math.ceil(number / 2);
}
