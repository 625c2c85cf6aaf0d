import type { Member } from './types';

/** Minors who have made themselves older: what they said before, until staff have looked into it. */
const saidBefore = new WeakMap<Member, string>();

/** From their eighteenth birthday on. Who hasn't told their age isn't taken for one. */
export const isAdult = (member: Member): boolean =>
  isOfAge(member.birthDate) && !isAgeDoubtful(member);

export const isAgeDoubtful = (member: Member): boolean =>
  saidBefore.has(member) && !isOfAge(saidBefore.get(member)!);

/** What a member says of their own age. Nobody comes of age by correcting it. */
export function tellBirthDate(member: Member, date: string): void {
  const { birthDate } = member;
  if (birthDate && !isOfAge(birthDate) && !saidBefore.has(member)) {
    saidBefore.set(member, birthDate);
  }
  member.birthDate = date;
}

/** Staff have seen how old they are. */
export const trustAge = (member: Member): void => void saidBefore.delete(member);

const isOfAge = (birthDate: string | null): boolean => !!birthDate && yearsSince(birthDate) >= 18;

/** How many times a day, written as 2001-12-31, has come round by now. */
export function yearsSince(date: string): number {
  const today = new Date().toISOString().slice(0, 10);
  const years = Number(today.slice(0, 4)) - Number(date.slice(0, 4));
  return today.slice(5) < date.slice(5) ? years - 1 : years;
}
