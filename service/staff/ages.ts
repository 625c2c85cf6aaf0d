import type { Refusal } from '../feature';
import { refuse } from '../feature';
import { ageOf } from '../records/members';
import { HOUR, YEAR } from '../time';
import { tellBirthDate } from '../world/adults';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { crowd } from './cases';

/** 31-12-2001 as 2001-12-31, or why it can't be. */
export function birthDateIn(written: string): string | Refusal {
  const [, day, month, year] = /^(\d{2})-(\d{2})-(\d{4})$/.exec(written) ?? [];
  const date = new Date(`${year}-${month}-${day}T12:00:00Z`);
  // The 31st of February would silently become another day.
  if (!day || Number.isNaN(date.getTime()) || date.getUTCDate() !== Number(day)) {
    return refuse(2, 'Cette date n’existe pas', 'There is no such date');
  }
  const age = (Date.now() - date.getTime()) / YEAR;
  if (age < 15 || age > 110) {
    return refuse(3, 'Il faut avoir au moins 15 ans', 'You must be at least 15');
  }
  return `${year}-${month}-${day}`;
}

interface Doubt {
  index: number;
  member: Member;
  before: number;
  /** It wasn't taken. */
  isTried: boolean;
  date: number;
}

const doubts = perWorld((): Doubt[] => []);

const samples = perWorld((world): true => {
  const some = crowd(world).slice(180, 194);
  const rows = some.map((member, place) => ({
    index: world.nextId('age'),
    member,
    before: (ageOf(member) ?? 18) - 3,
    isTried: place % 3 === 2,
    date: Date.now() - place * 5 * HOUR,
  }));
  doubts(world).push(...rows);
  return true;
});

/** Whose age has changed, or nearly. */
export function doubtfulAges(world: World): Doubt[] {
  samples(world);
  return doubts(world);
}

/** A member changes their age: staff hear of it. */
export function changeBirthDate(world: World, member: Member, date: string): void {
  const before = ageOf(member);
  tellBirthDate(member, date);
  if (before === null || before === ageOf(member)) return;
  const index = world.nextId('age');
  doubts(world).unshift({ index, member, isTried: false, before, date: Date.now() });
}
