import type { Refusal } from '../feature';
import { refuse } from '../feature';
import { ageOf } from '../records/members';
import { HOUR } from '../time';
import { tellBirthDate, yearsSince } from '../world/adults';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { crowd } from './cases';

/** Of somebody born on a day that is written as 2001-12-31; null: the calendar has no such day. */
function ageFrom(date: string): number | null {
  const noon = new Date(`${date}T12:00:00Z`);
  // The 31st of February would silently become another day.
  return !Number.isNaN(noon.getTime()) && noon.toISOString().startsWith(`${date}T`)
    ? yearsSince(date)
    : null;
}

/** Whether somebody who lives can have been born then: staff set the true age, whatever it is. */
export function isBirthDate(date: string): boolean {
  const age = ageFrom(date);
  return age !== null && age >= 0 && age < 110;
}

/** 31-12-2001 as 2001-12-31, or why it can't be. */
export function birthDateIn(written: string): string | Refusal {
  const date = written.split('-').reverse().join('-');
  const age = ageFrom(date);
  if (age === null) return refuse(2, 'Cette date n’existe pas', 'There is no such date');
  if (age < 15 || age > 110) {
    return refuse(3, 'Il faut avoir au moins 15 ans', 'You must be at least 15');
  }
  return date;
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
