import type { Feature } from '../feature';
import { refuse } from '../feature';
import { ageOf } from '../records/members';
import { ago } from '../records/view';
import { crowd, decideOnce } from '../staff/cases';
import { HOUR } from '../time';
import { perWorld } from '../world/perWorld';
import { rowOf } from './staffQueues';

/** Whose age has changed, or nearly: a third of them have only tried to. */
export const doubtfulAges = perWorld((world) =>
  crowd(world)
    .slice(180, 194)
    .map((member, index) => ({
      index: world.nextId('age'),
      member,
      isTried: index % 3 === 2,
      date: Date.now() - index * 5 * HOUR,
    })),
);

/** Ages that staff look into. */
export const staffAges: Feature = {
  members: {
    '/app/admin/users/ageCenterShow.php?loadHome'(call) {
      const dataUsers = doubtfulAges(call.world).map(({ index, member, isTried, date }) => ({
        index,
        idUser: member.id,
        ...rowOf(member),
        date: ago(date, call),
        type: isTried ? 'error' : 'last_birthdate',
        old_age: (ageOf(member) ?? 18) - 3,
        birthdate: ageOf(member),
        age: 12,
      }));
      return { statusCode: 1, dataUsers };
    },

    '/app/admin/users/ageCenterActions.php?treatAge'(call) {
      const { fields, world } = call;
      if (!['0', '1'].includes(fields.text('status'))) return refuse(2, 'Décision inconnue');
      const about = fields.number('idUser');
      const all = doubtfulAges(world);
      const left = all.filter(({ member }) => member.id !== about);
      const refusal = decideOnce(call, 'age', about, left.length < all.length);
      if (!refusal) all.splice(0, all.length, ...left);
      return refusal;
    },
  },
};
