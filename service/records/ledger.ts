import type { Call } from '../feature';
import { today } from '../time';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { View } from './view';

/** Doro that a member has won or spent. */
interface Movement {
  id: number;
  member: number;
  value: number;
  what: string;
  date: number;
}

/** Newest first. */
export const movements = perWorld((): Movement[] => []);

const thisMorning = perWorld(() => ({ day: 0, gigs: new Map<number, number>() }));

/**
 * How many Doro others see that a member has: as many as this morning. A figure that moves as something
 * anonymous appears, or as somebody hidden wins, would tell who it is.
 */
export function shownGigs({ id, gigs }: Member, { member, world }: View): number {
  if (id === member.id) return gigs;
  const shown = thisMorning(world);
  if (shown.day !== today()) {
    shown.day = today();
    for (const each of world.members.values()) shown.gigs.set(each.id, each.gigs);
  }
  if (!shown.gigs.has(id)) shown.gigs.set(id, gigs);
  return shown.gigs.get(id)!;
}

/** What the paths are about by which Doro come and go; the first that fits. */
const reasons: [of: RegExp, what: string][] = [
  [/bonus|gift/i, 'Bonus'],
  [/seeAds/, 'Publicité regardée'],
  [/chest/i, 'Coffre'],
  [/buyColor/, 'Couleur de contenu'],
  [/buyOutlineColor/, 'Contour de profil'],
  [/buyBadge|buyHat/, 'Badge ou chapeau'],
  [/setNewPseudo/, 'Changement de pseudo'],
  [/SetPremium/, 'Grade'],
  [/profileReview/, 'Note anonyme'],
  [/lives/, 'Live'],
  [/contentCreate/, 'Contenu publié'],
  [/discoverAnonymous/, 'Anonyme découvert'],
  [/referral/, 'Parrainage'],
  [/game|quizz|blindtest/i, 'Jeu'],
];

/** Does what a member asks for, and notes what it costs or brings them. */
export function booked(call: Call, path: string, act: () => unknown): unknown {
  const { fields, member } = call;
  const before = member.gigs;
  const answer = act();
  const value = member.gigs - before;
  const asked = `${path} ${fields.text('action')} ${fields.text('type')}`;
  const what = reasons.find(([of]) => of.test(asked))?.[1] ?? (value < 0 ? 'Achat' : 'Gain');
  if (value) book(call, member.id, value, what);
  return answer;
}

export function book({ world }: Call, member: number, value: number, what: string): void {
  const id = world.nextId('movement', 10_000);
  movements(world).unshift({ id, member, value, what, date: Date.now() });
}
