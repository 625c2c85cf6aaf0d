/*
 * Lets staff work through members' reports, look at one member's history and delete messages. The
 * handlers that act on a single report are built by open, which finds it and deals with missing or
 * already treated ones, so the functions given to it see only a waiting report. Treating a report
 * marks it and may send the reporter a message through write; removing the content itself is the
 * work of the separate deletion handlers. Both views call openContents before they read the
 * reports.
 */
import type { Call, Feature } from '../feature';
import { contentGone, refuse } from '../feature';
import { nightRoomIn } from '../night/room';
import { takeAway, tellMessage } from '../records/conversations';
import { decideOnce } from '../staff/cases';
import { fileOf, momentOf, rowOf } from '../staff/files';
import { asDeletion } from '../staff/rank';
import type { Report } from '../staff/reported';
import { reports, showReport } from '../staff/reported';
import { openContents } from '../staff/samples';
import { warningsOf } from '../staff/warnings';
import { newMessage } from '../world/create';
import { SERVICE_ID } from '../world/world';

const path = '/app/admin/utils/reports.php';

/** What the team asks a reporter, by the numbers of the app. */
const questions = [
  "Nous aurions besoin d'informations supplémentaires pour traiter ce signalement. S'il s'agit d'un message inapproprié, tu peux le signaler en maintenant ton doigt dessus.",
  'Pour nous permettre d’agir rapidement, pourrais-tu fournir des informations supplémentaires sur le contenu en question ? Chaque détail compte.',
  "Merci d'avoir signalé un groupe ou une page problématique. Pour mieux comprendre la situation, pourrais-tu nous fournir des informations supplémentaires sur ce qui t'a dérangé ?",
  "Ton signalement concernant une image inappropriée a été reçu. Afin que nous puissions prendre les mesures appropriées, pourrais-tu nous indiquer quel aspect de l'image te semble problématique ?",
];
/**
 * The first two share the prefix "delete", which updateReport uses to decide whether to thank the
 * reporter and loadHistory to count treated reports. A new action starting that way would join
 * both.
 */
const actions = ['deleteOnly', 'deletedAndAverted', 'hiddenFromFeed', 'askMoreInfos'];

/** What members have reported, and how the staff treat it. */
export const staffReports: Feature = {
  members: {
    [`${path}?loadMainPage`](call) {
      const { world } = call;
      openContents(world);
      // A report has no treated entry until someone decides, so its mere presence sorts it into
      // one list or the other.
      const shown = (isTreated: boolean) =>
        reports(world)
          .filter(({ treated }) => !!treated === isTreated)
          .map((report) => showReport(report, call));
      const [untreated, treated] = [shown(false), shown(true)];
      const dataUsersPinned = [...world.members.values()].flatMap((member) => {
        const { pin } = fileOf(world, member);
        return pin ? [{ id: member.id, tag: pin.text }] : [];
      });
      return {
        statusCode: 1,
        dataReports: {
          untreated,
          treated,
          untreatedCount: untreated.length,
          treatedCount: treated.length,
        },
        dataUsersPinned,
      };
    },

    [`${path}?deleteReport`]: open('id', (call, report) => {
      decideOnce(call, 'report', report.id, true);
      // Removed outright, not marked as treated, so it appears in neither list afterwards. The
      // object came from this same list in open, which is why indexOf finds it.
      const all = reports(call.world);
      all.splice(all.indexOf(report), 1);
    }),

    /** Before anything is done about what was reported: does it still wait? */
    [`${path}?treatReport`]: open('idReport', () => undefined),

    [`${path}?updateReport`]: open('idReport', (call, report) => {
      const action = call.fields.text('typeAction');
      if (!actions.includes(action)) return refuse(2, 'Décision inconnue');
      // Records who decided, which open compares on a later request. Nothing is deleted here, even
      // for the delete actions.
      report.treated = { by: call.member.pseudo, action };
      if (action.startsWith('delete')) {
        write(call, report, 'Merci pour ton signalement : nous avons fait le nécessaire.');
      }
      return undefined;
    }),

    [`${path}?askUserMoreInfosReport`]: open('idReport', (call, report) => {
      // Valid numbers are 0 to 3; another one finds no text and is refused.
      const question = questions[call.fields.number('moreInfoType')];
      if (!question) return refuse(2, 'Demande inconnue');
      // A second request sends nothing more but still succeeds. Asking doesn't set treated, so the
      // report goes on waiting.
      if (!report.isAsked) write(call, report, question);
      report.isAsked = true;
      return undefined;
    }),

    [`${path}?loadHistory`](call) {
      const { fields, world } = call;
      openContents(world);
      const member = world.members.get(fields.number('idUser'));
      if (!member) return refuse(404, 'Ce compte n’existe plus');
      const own = reports(world).filter(({ about }) => about === member.id);
      const { ban, check, shadowBan } = fileOf(world, member);
      // Gives the different kinds of event one shape, so they can be sorted together. What message
      // and params1 hold depends on the type: for a ban the reason and then the author, for a
      // shadow ban the author and then the reason.
      const event = (
        type: string,
        date: number,
        message: string | null,
        params1?: string | null,
      ) => ({
        type,
        date,
        message,
        params1,
      });
      // A missing ban, shadow ban or check leaves an empty value in the array, which the filter at
      // the end takes out.
      const events = [
        ...own.map(({ author, date }) =>
          event('user_reported', date, world.members.get(author)?.pseudo ?? ''),
        ),
        ...warningsOf(world, member).map(({ reason, date, by, picture }) => ({
          ...event('user_avert', date, reason, by),
          picture,
        })),
        ban && event('ban', ban.date, member.gates.suspension?.reason ?? '', ban.by),
        shadowBan && event('shadowban', shadowBan.start, shadowBan.by ?? '0', shadowBan.reason),
        check && event('identity_verification_admin', member.joined, check.by),
      ].filter((each) => !!each);
      // Sorting uses the numeric dates, and only then does date become text; it must follow the
      // spread of each to replace the number. The ids are positions in the sorted list, 1 being
      // the newest, so they shift when an event is added. The treated count covers the delete
      // actions only: a report closed with hiddenFromFeed is in totalReports but not in treated.
      return {
        statusCode: 1,
        dataUser: {
          ...rowOf(member),
          totalReports: own.length,
          treated: own.filter(({ treated }) => treated?.action.startsWith('delete')).length,
        },
        dataHistory: events
          .sort((one, other) => other.date - one.date)
          .map((each, place) => ({
            id: place + 1,
            pseudoUser: member.pseudo,
            ...each,
            date: momentOf(each.date),
          })),
        dataReports: own.map((report) => showReport(report, call)),
      };
    },

    '/app/contents/contentDelete.php?type=msg': asDeletion((call) => {
      const { fields, world } = call;
      const message = world.messages.find(({ id }) => id === fields.number('idContent'));
      if (!message) return contentGone();
      takeAway(message, call);
      return undefined;
    }),

    '/app/contents/contentDelete.php?type=msg_zuzozodov': asDeletion(({ fields, world }) => {
      const room = nightRoomIn(world);
      const line = room.lines.find(({ id }) => id === fields.number('idContent'));
      if (!line) return contentGone();
      room.remove(line);
      return undefined;
    }),

    '/app/contents/contentDelete.php?type=group_msg': asDeletion(({ fields, world }) => {
      const id = fields.number('idContent');
      // The request names only the message, so its group is found by searching the messages of the
      // groups.
      const group = [...world.groups.values()].find(({ messages }) =>
        messages.some((message) => message.id === id),
      );
      if (!group) return contentGone();
      // This puts a new array in place of the old one; code still holding the earlier array would
      // keep seeing the message.
      group.messages = group.messages.filter((message) => message.id !== id);
      return undefined;
    }),
  },
};

/** For a report that still waits. Who has treated it may say so again: the first answer may be lost. */
function open(name: string, act: (call: Call, report: Report) => unknown) {
  // Builds the handler around act. A waiting report goes to act, and what act returns becomes the
  // answer. One already treated never reaches act: the same staff member gets a plain success,
  // anyone else a 409 with the name of who was faster.
  return (call: Call) => {
    const id = call.fields.number(name);
    const report = reports(call.world).find((each) => each.id === id);
    // The empty object lets a missing report fall through to the last line, where decideOnce is
    // told that nothing is open.
    const { treated } = report ?? {};
    if (treated) {
      return treated.by === call.member.pseudo
        ? undefined
        : refuse(409, `Déjà traité par ${treated.by}`);
    }
    return report ? act(call, report) : decideOnce(call, 'report', id, false);
  };
}

/** Tells the reporter, in the service's name. */
function write(call: Call, { author: to, isAuto }: Report, text: string) {
  const { member, world } = call;
  // No message goes out for an automatic report, for one made by the service itself, or to an
  // account that no longer exists.
  if (isAuto || to === SERVICE_ID || !world.members.has(to)) return;
  // The member sees the service as sender, while staff keeps the pseudo of the person who acted.
  const said = { from: SERVICE_ID, to, type: 'text', text, staff: member.pseudo } as const;
  const message = newMessage(world, said);
  world.messages.push(message);
  tellMessage(message, call);
}
