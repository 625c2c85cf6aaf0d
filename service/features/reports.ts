import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { keepFile } from '../medias';
import { ago } from '../records/view';
import { findItem } from '../staff/contents';
import { fileReport, reports, thingOf } from '../staff/reported';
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
  const member = world.sample('gabin_off');
  return [
    { id: 2, member, reason: 'Propos irrespectueux dans un commentaire', date: 3 * DAY },
    { id: 1, member, reason: 'Spam', date: 41 * DAY },
  ].map((warning) => ({ ...warning, by: 'nora', date: Date.now() - warning.date }));
});

/** What members tell the team about others, and what the team has told them. */
export const memberReports: Feature = {
  members: {
    '/app/contents/contentReport.php'(call) {
      const reason = call.fields.words('message').trim();
      if (!reason) return refuse(3, 'Dis-nous ce qui ne va pas', 'Tell us what is wrong');
      report(call, reason);
      return undefined;
    },

    '/app/users/userReportShow.php': (call) => ({
      statusCode: 1,
      dataReports: showWarnings(call),
    }),
  },
};

/** Puts it into the staff's queue, once. */
export function report(call: Call, reason: string): void {
  const { fields, files, member, world } = call;
  const [kind, object] = [fields.text('typeContent'), fields.number('idContent')];
  const isThere = reports(world).some(
    (each) =>
      each.author === member.id &&
      each.kind === kind &&
      each.object === object &&
      each.reason === reason &&
      !each.treated,
  );
  if (isThere) return;
  const content = findItem(call, kind, object);
  fileReport(world, {
    author: member.id,
    about: content?.author ?? thingOf(world, kind, object)?.author ?? fields.number('idUser'),
    kind,
    object,
    reason,
    media: keepFile(world, files.media ?? files.mediaMsg, 'admin/reports_medias'),
    isAuto: fields.flag('autoReportMsg'),
    content: content?.show() ?? null,
  });
}

/** What the team has told the member. */
export const showWarnings = (call: Call) =>
  warningsOf(call.world, call.member).map(({ id, member, reason, date }) => ({
    id,
    profile_img: member.picture,
    pseudo: member.pseudo,
    reason,
    date: ago(date, call),
  }));

/** Latest first. */
export const warningsOf = (world: World, member: Member): Warning[] =>
  warnings(world).filter((warning) => warning.member === member);
