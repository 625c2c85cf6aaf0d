/*
 * Works out what is shown of a hashtag from the world's contents and members, keeping nothing
 * between calls. hashtagRecord joins the parts: nbContents goes through contentsWith and so
 * depends on who looks, while followers and trends are counted over the whole world. The id and
 * colours come from a hash of the tag, so they stay the same from one run to the next.
 */
import { createHash } from 'node:crypto';
import { emojiFile } from '../drawings';
import { DAY } from '../time';
import { interests } from '../world/catalogues';
import type { World } from '../world/world';
import { readableContents } from './readable';
import type { View } from './view';

/** As far as the member may read them. */
export const contentsWith = (view: View, tag: string) =>
  readableContents(view).filter((content) => content.hashtags.includes(tag));

export const followersOf = (world: World, tag: string) =>
  [...world.members.values()].filter((member) => member.hashtags.has(tag));

/** Every hashtag in use, the most used lately first. */
export function trends(world: World): string[] {
  const counts = new Map<string, number>();
  for (const content of world.contents) {
    const days = (Date.now() - content.date) / DAY;
    // Each use weighs less as its content ages: 1/2 when just posted, 1/10 after eight days, so
    // five such old uses equal one new. The 2 also keeps a new content from dividing by zero.
    for (const tag of content.hashtags) counts.set(tag, (counts.get(tag) ?? 0) + 1 / (days + 2));
  }
  return [...counts].sort(([, one], [, other]) => other - one).map(([tag]) => tag);
}

export function similar(view: View, tag: string): string[] {
  // A tag outside the catalogue leaves `main` undefined and `smaller` empty, so only tags found
  // beside it remain.
  const [main, smaller = []] =
    interests.find(([name, others]) => name === tag || others.includes(tag)) ?? [];
  const beside = contentsWith(view, tag).flatMap((content) => content.hashtags);
  // The set keeps first places, so the catalogue's tags come before those from contents.
  return [...new Set([...(main ? [main] : []), ...smaller, ...beside])]
    .filter((other) => other !== tag)
    .slice(0, 6);
}

export function hashtagRecord(tag: string, view: View) {
  const { world, member } = view;
  return {
    id: idOf(tag),
    hashtag: tag,
    interest: tag,
    isFollowed: member.hashtags.has(tag),
    src: pictureOf(tag, view),
    nbFollowers: followersOf(world, tag).length,
    nbContents: contentsWith(view, tag).length,
    trend: trends(world).slice(0, 4).includes(tag),
    typeMSG: null,
    ...colorsOf(tag),
  };
}

const digest = (tag: string) => createHash('sha256').update(tag).digest();
const idOf = (tag: string) => digest(tag).readUInt32BE(8);

/** Two colours of its own, mild enough for white letters. */
export function colorsOf(tag: string) {
  const bytes = digest(tag);
  // Both hues come from one byte, 34/256 of a turn apart; past 256 the cosine simply goes round
  // again.
  const [first, second] = [hue(bytes[0]!), hue(bytes[0]! + 34)];
  return {
    rand1: first[0],
    rand2: first[1],
    rand3: first[2],
    rand4: second[0],
    rand5: second[1],
    rand6: second[2],
  };
}

/**
 * Red, green and blue lie about a third of a turn apart, each between 40 and 196. Byte 0 gives
 * 196, 79, 80.
 */
function hue(byte: number): [number, number, number] {
  const angle = (byte / 256) * 2 * Math.PI;
  const part = (shift: number) => Math.round(118 + 78 * Math.cos(angle + shift));
  return [part(0), part(2.1), part(4.2)];
}

const signs = new Map(
  Object.entries({
    musique: '🎵',
    cinéma: '🎬',
    séries: '📺',
    manga: '📖',
    gaming: '🎮',
    sport: '🏃',
    foot: '⚽',
    cuisine: '🍳',
    voyage: '🧳',
    mode: '👗',
    lecture: '📚',
    animaux: '🐾',
    sciences: '🔬',
    art: '🎨',
    humour: '😂',
    amour: '💘',
    débat: '🗣️',
  }),
);

/** The few that have no picture show their colours. */
export function pictureOf(tag: string, { here }: View): string | null {
  const sign = signs.get(tag);
  return sign ? `${here}/app/medias/contents/hashtags/${emojiFile(sign)}` : null;
}
