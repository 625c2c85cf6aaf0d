import type { Feature } from '../feature';
import { refuse } from '../feature';
import { ago } from '../records/view';
import { DAY } from '../time';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';

interface Warning {
  id: number;
  member: Member;
  reason: string;
  date: number;
  /** Who of the staff gave it. */
  by: string;
  /** What shows it. */
  picture?: string | null;
}

export const warnings = perWorld((world): Warning[] => {
  const member = world.memberNamed('gabin_off');
  if (!member) return [];
  return [
    { id: 2, member, reason: 'Propos irrespectueux dans un commentaire', date: 3 * DAY },
    { id: 1, member, reason: 'Spam', date: 41 * DAY },
  ].map((warning) => ({ ...warning, by: 'nora', date: Date.now() - warning.date }));
});

/** What members tell the team about others, and what the team has told them. */
export const reports: Feature = {
  members: {
    '/app/contents/contentReport.php'({ fields, files, member }) {
      const message = fields.text('message').trim();
      if (!message) return refuse(3, 'Dis-nous ce qui ne va pas', 'Tell us what is wrong');
      const what = `${fields.text('typeContent')} ${fields.text('idContent')}`;
      const pictures = Object.keys(files).length;
      console.log(`${member.pseudo} reports ${what}: ${message} (${pictures} pictures)`);
      return undefined;
    },

    '/app/users/userReportShow.php': (call) => ({
      statusCode: 1,
      dataReports: warningsOf(call.world, call.member).map(({ id, member, reason, date }) => ({
        id,
        profile_img: member.picture,
        pseudo: member.pseudo,
        reason,
        date: ago(date, call),
      })),
    }),
  },
};

/** Latest first. */
export const warningsOf = (world: World, member: Member): Warning[] =>
  warnings(world).filter((warning) => warning.member === member);
