/*
 * Shows staff the members whose age is in doubt and records their decision on each. Both handlers
 * work on the list from doubtfulAges; deciding takes the member's entries off it, and an approval
 * also marks the age as trusted.
 */
import type { Feature } from '../feature';
import { refuse } from '../feature';
import { ageOf } from '../records/members';
import { ago } from '../records/view';
import { doubtfulAges } from '../staff/ages';
import { decideAbout } from '../staff/cases';
import { rowOf } from '../staff/files';
import { trustAge } from '../world/adults';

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
      // Checked before anything is decided, so an unknown status can't use up the case.
      if (!['0', '1'].includes(fields.text('status'))) return refuse(2, 'Décision inconnue');
      const about = fields.number('idUser');
      const all = doubtfulAges(world);
      const left = all.filter(({ member }) => member.id !== about);
      const found = all.find(({ member }) => member.id === about);
      const refusal = decideAbout(call, 'age', !!found);
      if (refusal || !found) return refusal;
      // Empties and refills the same array, since assigning a new one would change only the local
      // name. Every entry about the member goes, not just the one found.
      all.splice(0, all.length, ...left);
      if (fields.text('status') === '1') trustAge(found.member);
      return undefined;
    },
  },
};
