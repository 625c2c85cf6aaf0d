import type { Call } from '../feature';
import { perWorld } from '../world/perWorld';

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
