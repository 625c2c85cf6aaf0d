import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { Member } from '../world/types';
import type { World } from '../world/world';

/** What the staff know of a member besides the account itself. */
export interface StaffFile {
  ip: string;
  device: string;
  platform: 'android' | 'ios';
  hasVpn: boolean;
  /** Keys of what the member may not do. */
  withheld: string[];
  pin: { by: string; text: string; date: number } | null;
  /** Who has suspended the account, and when. */
  ban: { by: string; date: number } | null;
  shadowBan: ShadowBan | null;
  /** Who has asked for an identity check, and what the team is told about it. */
  check: { by: string; note: string | null } | null;
  /** Nobody sees that this moderator is one. */
  isHidden: boolean;
  /** What members see of this moderator, by the names that the app uses. */
  shows: { contentSeen: boolean; seenMsg: boolean; lastActivity: boolean };
}

export interface ShadowBan {
  id: number;
  /** null: the service itself. */
  by: string | null;
  start: number;
  /** null: for good. */
  until: number | null;
  reason: string | null;
}

const files = perWorld(() => new Map<number, StaffFile>());

export function fileOf(world: World, { id }: Member): StaffFile {
  const known = files(world).get(id);
  if (known) return known;
  const luck = new Luck(id);
  const file: StaffFile = {
    ip: `203.0.113.${luck.between(1, 254)}`,
    device: luck.between(2 ** 28, 2 ** 32).toString(16),
    platform: luck.chance(0.6) ? 'android' : 'ios',
    hasVpn: luck.chance(0.1),
    withheld: [],
    pin: null,
    ban: null,
    shadowBan: null,
    check: null,
    isHidden: false,
    shows: { contentSeen: true, seenMsg: true, lastActivity: true },
  };
  files(world).set(id, file);
  return file;
}

const regions = new Intl.DisplayNames('en', { type: 'region' });

/** As the lists of the staff name it, in English. */
export const countryOf = ({ country }: Member) =>
  /^[A-Z]{2}$/.test(country) ? (regions.of(country) ?? country) : country;

/** Their contents aren't brought to others, and they don't know. */
export function isShadowBanned(world: World, author: number): boolean {
  const member = world.members.get(author);
  return !!member && fileOf(world, member).shadowBan !== null;
}

/** "23 déc., 21:40" */
export const momentOf = (date: number) =>
  new Date(date).toLocaleString('fr-FR', {
    day: 'numeric',
    month: 'short',
    hour: '2-digit',
    minute: '2-digit',
    timeZone: 'Europe/Paris',
  });

/** A member as the lists of the staff name them. */
export const rowOf = ({ pseudo, name, picture }: Member) => ({
  pseudo,
  nom: name,
  profile_img: picture,
});
