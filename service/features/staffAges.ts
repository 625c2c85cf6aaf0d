import type { Feature } from '../feature';
import { refuse } from '../feature';
import { ageOf } from '../records/members';
import { ago } from '../records/view';
import { crowd, decideOnce } from '../staff/cases';
import { HOUR } from '../time';
import { tellBirthDate, trustAge } from '../world/adults';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { rowOf } from './staffQueues';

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

/** Ages that staff look into. */
export const staffAges: Feature = {
  members: {
    '/app/admin/users/ageCenterShow.php?loadHome'(call) {
      const dataUsers = doubtfulAges(call.world).map(
        ({ index, member, isTried, before, date }) => ({
          index,
          idUser: member.id,
          ...rowOf(member),
          date: ago(date, call),
          type: isTried ? 'error' : 'last_birthdate',
          old_age: before,
          birthdate: ageOf(member),
          age: 12,
        }),
      );
      return { statusCode: 1, dataUsers };
    },

    '/app/admin/users/ageCenterActions.php?treatAge'(call) {
      const { fields, world } = call;
      if (!['0', '1'].includes(fields.text('status'))) return refuse(2, 'Décision inconnue');
      const about = fields.number('idUser');
      const all = doubtfulAges(world);
      const left = all.filter(({ member }) => member.id !== about);
      const found = all.find(({ member }) => member.id === about);
      const refusal = decideOnce(call, 'age', about, !!found);
      if (refusal || !found) return refusal;
      all.splice(0, all.length, ...left);
      if (fields.text('status') === '1') trustAge(found.member);
      return undefined;
    },
  },
};
