import type { Call, Feature } from '../feature';
import { fromLevel, refuse } from '../feature';
import { decideOnce } from '../staff/cases';
import { fileOf, momentOf } from '../staff/files';
import { DAY, HOUR, MINUTE } from '../time';
import type { Member } from '../world/types';

/** By their codes; 7 is for good. */
const shadowTimes = [0, 10 * MINUTE, 30 * MINUTE, HOUR, 6 * HOUR, DAY, 7 * DAY, null];

/** What staff do about one member. */
export const staffMembers: Feature = {
  members: {
    '/app/admin/users/userBan.php?action=1': about((call, member) => {
      const { fields, world, member: staff } = call;
      const reason = fields.text('reason').trim();
      const days = fields.number('untilBan');
      if (!reason) return refuse(2, 'Choisis une raison');
      if (member.staff >= staff.staff) return refuse(403, 'Ce membre fait partie de l’équipe');
      if (member.gates.suspension) return refuse(409, `${member.pseudo} est déjà banni`);
      const until = days ? momentOf(Date.now() + days * DAY) : null;
      member.gates.suspension = { until, reason };
      fileOf(world, member).ban = { by: staff.pseudo, date: Date.now() };
      return { statusCode: 1, untilBanned: until ?? 'Définitif' };
    }),

    '/app/admin/users/userBan.php?action=0': about(({ world }, member) => {
      if (!member.gates.suspension) return refuse(409, `${member.pseudo} n’est plus banni`);
      member.gates.suspension = null;
      fileOf(world, member).ban = null;
      return undefined;
    }),

    '/app/admin/users/userBan.php?shadowBan': about(({ fields, world, member: staff }, member) => {
      const time = shadowTimes[fields.number('timeNb')];
      if (time === 0 || time === undefined) return refuse(2, 'Choisis une durée');
      const until = time && Date.now() + time;
      fileOf(world, member).shadowBan = {
        id: world.nextId('shadow ban'),
        by: staff.pseudo,
        start: Date.now(),
        until,
        reason: null,
      };
      return { statusCode: 1, until: until ? momentOf(until) : 'Définitif' };
    }),

    '/app/admin/users/userBan.php?unshadowBan': about((call, member) => {
      const file = fileOf(call.world, member);
      const refusal = decideOnce(call, 'shadow ban', member.id, !!file.shadowBan);
      file.shadowBan = null;
      return refusal;
    }),
  },
};

/** For what is done about the member whom `idUser` names. */
function about(act: (call: Call, member: Member) => unknown, level = 1) {
  return fromLevel(level, (call) => {
    const member = call.world.members.get(call.fields.number('idUser'));
    return member ? act(call, member) : refuse(404, 'Ce compte n’existe plus');
  });
}
