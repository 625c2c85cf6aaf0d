/*
 * Answers staff requests for an account's connection history, its sign-in attempts and the reasons
 * members gave for leaving. The two histories draw from a Luck seeded with the member's id, so the
 * order of the draws decides the result, and a draw put in between changes what follows it. The
 * reasons are instead spread by position over a fixed stretch of the crowd. Dates count back from
 * now, so they move on while the drawn values stay.
 */
import type { Feature } from '../feature';
import { fromLevel, refuse } from '../feature';
import { crowd } from '../staff/cases';
import { fileOf, momentOf, rowOf } from '../staff/files';
import { seeNew } from '../staff/lists';
import { DAY, HOUR } from '../time';
import { Luck } from '../world/random';

const reasons = ['Je m’ennuie', 'Trop de notifications', 'J’ai un autre compte'];

/** What has been noted about accounts; made up, the same for each at every look. */
export const staffHistories: Feature = {
  members: {
    '/app/admin/users/userActivityShow.php?loadHistory': fromLevel(3, ({ fields }) => {
      const luck = new Luck(fields.number('idUser'));
      // The length is drawn before the entries. Minutes are drawn from 10 up, so they have two
      // digits without padding, as in "3 h 27".
      const dataHistory = Array.from({ length: luck.between(5, 40) }, (_, index) => ({
        id: index + 1,
        dateFR: new Date(Date.now() - index * DAY).toLocaleDateString('fr-FR', {
          dateStyle: 'full',
        }),
        spendTime: `${luck.between(1, 5)} h ${luck.between(10, 59)}`,
      }));
      return { statusCode: 1, dataUser: { totalConnexions: dataHistory.length }, dataHistory };
    }),

    '/app/admin/Logs.php?typeLogs=historyConnexionsUser'({ fields, world }) {
      const member = world.members.get(fields.number('idUser'));
      if (!member) return refuse(404, 'Ce compte n’existe plus');
      const { ip, device } = fileOf(world, member);
      const luck = new Luck(member.id);
      const dataHistory = Array.from({ length: luck.between(3, 20) }, (_, index) => {
        // One draw decides both the status and the error text, so a successful sign-in can't carry
        // an error.
        const isIn = luck.chance(0.8);
        return {
          id: index + 1,
          identifiant: member.email,
          ip,
          deviceID: device,
          statusCode: isIn ? 1 : 2,
          error: isIn ? '' : 'Mot de passe incorrect',
          date: momentOf(Date.now() - index * 31 * HOUR),
        };
      });
      const dataUser = {
        ...rowOf(member),
        totalConnexions: dataHistory.length,
        totalConnexionsSuccess: dataHistory.filter(({ statusCode }) => statusCode === 1).length,
        ip,
        ipCreated: ip,
        deviceID: device,
        deviceIDCreated: device,
      };
      return { statusCode: 1, dataUser, dataHistory };
    },

    '/app/admin/users/userReasonDelete.php': fromLevel(3, ({ fields, world }) => {
      const own = 'Je pars en voyage, à bientôt !';
      const fresh = seeNew(world, 'userReasonDelete');
      // At most twenty members. Positions 0, 1 and 2 of each four take a listed reason; position 3
      // finds none in the three and falls back to the member's own words, so a full stretch gives
      // five of each.
      const dataUsers = crowd(world)
        .slice(160, 180)
        .map((member, index) => ({
          id: member.id,
          ...rowOf(member),
          review: reasons[index % 4] ?? own,
          date: momentOf(Date.now() - index * 7 * HOUR),
          seen: Number(!fresh.has(member)),
        }));
      // The filter narrows the rows alone: the numbers per reason still count the whole stretch,
      // and own words have no entry there.
      return {
        statusCode: 1,
        dataUsers: fields.flag('onlyCustom')
          ? dataUsers.filter(({ review }) => review === own)
          : dataUsers,
        tabReasonsMultiple: reasons.map((reason) => ({
          reason,
          number: dataUsers.filter(({ review }) => review === reason).length,
        })),
      };
    }),
  },
};
