import type { Call } from '../feature';
import { keepFile } from '../medias';
import { nightRoomIn } from '../night/room';
import { contestEntry } from '../records/photoContest';
import { storyOf } from '../records/social';
import type { View } from '../records/view';
import { addressOf, ago } from '../records/view';
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';
import { findItem, kindForStaff } from './contents';

export interface Report {
  id: number;
  author: number;
  /** Whom it is about; nobody, where a visitor without an account wrote it. */
  about: number;
  kind: string;
  object: number;
  reason: string;
  date: number;
  /** A picture that the reporter has sent. */
  media: string | null;
  isAuto: boolean;
  /** What it said then: its author may have deleted it since. */
  content: object | null;
  treated: { by: string; action: string } | null;
  /** The team has asked the reporter for more. */
  isAsked: boolean;
}

/** As moderators read them, with their articles. */
const labels: [end: string, label: string][] = [
  ['profile', 'le profil'],
  ['group_msg', 'le message de groupe'],
  ['msg_zuzozodov', 'le message de nightroom'],
  ['msg', 'le message'],
  ['group', 'le groupe'],
  ['story', 'la story'],
  ['quizz', 'le quizz'],
  ['blindtest', 'le Blind Test'],
  ['vuzidirizo', 'le tovreshoot'],
  ['_comment', 'le commentaire'],
  ['_reply', 'la réponse'],
  ['poll', 'le sondage'],
  ['poll_photos', 'le duel photos'],
  ['question_received', 'la question'],
];
const labelOf = (kind: string) =>
  labels.find(([end]) => kind.endsWith(end))?.[1] ?? 'la publication';

/** Newest first. */
export const reports = perWorld((): Report[] => []);

type Filed = Pick<Report, 'author' | 'about' | 'kind' | 'object' | 'reason'> & Partial<Report>;

export function fileReport(world: World, filed: Filed): void {
  reports(world).unshift({
    id: world.nextId('report', 9001),
    date: Date.now(),
    media: null,
    isAuto: false,
    content: null,
    treated: null,
    isAsked: false,
    ...filed,
  });
}

/** What isn't written: its author, and its picture. */
export function thingOf(world: World, kind: string, id: number) {
  const byId = (each: { id: number }) => each.id === id;
  if (kind === 'profile') return { author: id, photo: null };
  if (kind === 'story') return storyOf(world, id);
  if (kind === 'vuzidirizo') return contestEntry(world, id);
  if (kind === 'msg_zuzozodov') {
    // Whoever hides there, too.
    const line = nightRoomIn(world).lines.find(byId);
    return line && { author: line.by.member.id, photo: null };
  }
  if (kind === 'group') return { author: world.groups.get(id)?.owner ?? 0, photo: null };
  const game = world.games.find((each) => each.id === id && each.kind === kind);
  return game && { author: game.author, photo: null };
}

export function showReport(report: Report, view: View) {
  const { author, about, kind, object, treated } = report;
  const { world } = view;
  const [reporter, reported] = [author, about].map((id) => world.members.get(id));
  const photo = thingOf(world, kind, object)?.photo ?? null;
  const earlier = reports(world).filter((each) => each.about === about && each.date < report.date);
  return {
    id: report.id,
    id_user: author,
    pseudoUser: reporter?.pseudo ?? '',
    profileImgUser: reporter?.picture ?? 'default.png',
    idUserReported: about,
    pseudoElseUser: reported?.pseudo ?? 'Anonyme externe',
    nameUserReported: reported?.name ?? 'Anonyme externe',
    profileImgUserReported: reported?.picture ?? 'default.png',
    report_type: kind,
    type: labelOf(kind),
    id_object: object,
    reportMsg: report.reason,
    date: ago(report.date, view),
    treated: Number(!!treated),
    treatedBy: treated?.by ?? '',
    action_on_report: treated?.action ?? null,
    isAuto: Number(report.isAuto),
    isIP: Number(!reported),
    lastReportsNb: about ? earlier.length : 0,
    media: report.media,
    photo: kind === 'story' ? addressOf(photo, view) : null,
    photoVuzidirizo: kind === 'vuzidirizo' ? photo : null,
    content: findItem(view, kind, object)?.show() ?? report.content,
  };
}

/** A report opens a private message to the staff: that is for the two whose it is. */
export function mayReport({ fields, member, world }: Call): boolean {
  if (kindForStaff(fields.text('typeContent')) !== 'message') return true;
  const message = world.messages.find(({ id }) => id === fields.number('idContent'));
  return !message || [message.from, message.to].includes(member.id);
}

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
