import { DAY, HOUR, MINUTE } from '../time';
import type { Member } from '../world/types';
import type { World } from '../world/world';

/** Who looks, and by which address they reach the service: a record differs for each of them. */
export interface View {
  world: World;
  member: Member;
  here: string;
  /** Staff who look into something: no block hides anything from them. */
  atWork?: boolean;
}

export const atWork = <Seen extends View>(view: Seen): Seen => ({
  ...view,
  atWork: view.member.staff > 0,
});

/**
 * A picture is told by its name, a film by the address of its folder, which holds the film, a still and a
 * moving preview. The app tells the two apart by the "https://" inside that address.
 */
export function addressOf(file: string | null, { here }: Pick<View, 'here'>): string | null {
  return file?.startsWith('film:') ? `${here}/films/https://${file.slice(5)}` : file;
}

/** The age of something as short as members read it: "12 min", "3 j". */
export function ago(date: number, { member }: View): string {
  const seconds = Math.max(1, Math.round((Date.now() - date) / 1000));
  const age = seconds * 1000;
  const [day, week, month, year] =
    member.lang === 'FR' ? ['j', 'sem.', 'mois', 'an'] : ['d', 'wk', 'mo', 'yr'];
  if (age < MINUTE) return `${seconds}s`;
  if (age < HOUR) return `${Math.floor(age / MINUTE)} min`;
  if (age < DAY) return `${Math.floor(age / HOUR)} h`;
  if (age < 7 * DAY) return `${Math.floor(age / DAY)} ${day}`;
  if (age < 30 * DAY) return `${Math.floor(age / (7 * DAY))} ${week}`;
  if (age < 365 * DAY) return `${Math.floor(age / (30 * DAY))} ${month}`;
  return `${Math.floor(age / (365 * DAY))} ${year}`;
}
