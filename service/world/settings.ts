import { perWorld } from './perWorld';
import type { Notice } from './types';
import type { World } from './world';

interface Settings {
  /** Names of those that aren't as they were on the first day: on, but for one. */
  flipped: Set<string>;
  /** Who may mention them: 0 everybody, 1 whom they follow, 2 nobody. */
  mentions: number;
}

const all = perWorld(() => new Map<number, Settings>());

export function settingsOf(world: World, member: number): Settings {
  const own = all(world).get(member) ?? { flipped: new Set<string>(), mentions: 0 };
  all(world).set(member, own);
  return own;
}

/** What a member has set, by the name under which the app flips it. */
export function isOn(world: World, member: number, key: string): boolean {
  const isFlipped = all(world).get(member)?.flipped.has(key) ?? false;
  return isFlipped === (key === 'numberFindDisabled');
}

export function mayMention(world: World, by: number, member: number): boolean {
  const { mentions } = settingsOf(world, member);
  return mentions === 0 || (mentions === 1 && world.person(member).follows.has(by));
}

/** What members can choose not to hear of. */
const chosen: readonly (readonly [key: string, types: RegExp])[] = [
  ['content_like', /^(poll|opinion)_.*_like$/],
  ['poll_vote', /^poll(_photos)?_answer/],
  ['likeornot_react', /^user_react_likeornot$/],
  ['answer_question', /^question/],
  ['poll_comment', /^(comment|opinion)_(?!repost)/],
  ['user_follow', /^user_follow$/],
];

export function wantsToHear(
  world: World,
  { to, from, type }: Pick<Notice, 'to' | 'from' | 'type'>,
): boolean {
  if (type.endsWith('_identify')) return mayMention(world, from, to);
  const key = chosen.find(([, types]) => types.test(type))?.[0];
  return !key || isOn(world, to, key);
}
