/*
 * Keeps a journal of what members and staff do, for staff to read. `noteActivity` gets a request
 * with its answer, looks it up in the table of actions and puts a line at the head of the world's
 * list; requests outside the table leave no trace. `activity` gives that list followed by invented
 * sample lines, and `showLine` turns a line into the row that the app displays. The list lives in
 * memory, one for each world, newest first, and loses its oldest lines beyond a thousand.
 */
import type { OpenCall } from '../feature';
import { recordOf } from '../relays';
import { isAsked, readKey } from '../routes';
import { MINUTE } from '../time';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { World } from '../world/world';
import { crowd } from './cases';
import { fileOf } from './files';

/** One thing that a member has done, or tried to. */
export interface Line {
  /**
   * Falls from the newest line to the oldest: noted lines count up from 1001, the samples take 80
   * down to 1, so the two never meet.
   */
  id: number;
  date: number;
  action: string;
  /** 1: it was done. */
  code: number;
  /** null: nobody knows who it was. */
  member: number | null;
  /** Whom staff have done it to. */
  about: number | null;
  text: string;
  typeContent: string;
  content: number;
  comment: number;
  reply: number;
}

/** What is written down, by what is asked for; reading isn't. */
const actions: [key: string, action: string, words: string][] = [
  ['/app/auth/register.php', 'user_register', 's’est inscrit'],
  ['/app/auth/login.php', 'login', 's’est connecté'],
  ['/app/contents/contentCreate.php', 'content_create', 'a publié un contenu'],
  ['/app/contents/contentDelete.php', 'content_delete', 'a supprimé un contenu'],
  ['/app/contents/comments/contentCommentAdd.php', 'comment_add', 'a commenté'],
  ['/app/contents/replies/AnswersUnderAdd.php', 'reply_add', 'a répondu à un commentaire'],
  ['/app/contents/polls/pollsActions.php?action=vote', 'poll_vote', 'a voté à un sondage'],
  ['/app/contents/stories/storiesActions.php?type=addStory', 'story_add', 'a publié une story'],
  ['/app/social/messages/MessageSend.php', 'message_send', 'a écrit un message privé'],
  ['/app/users/userFollow.php', 'user_follow', 's’est abonné à un membre'],
  ['/app/admin/users/userAvert.php?userAvert', 'admin_avert', 'a averti un membre'],
  ['/app/admin/users/userBan.php?idUser', 'admin_ban', 'a changé un bannissement'],
  ['/app/admin/users/userBanContest.php?type=treatBanContest', 'admin_unban', 'a traité un déban'],
  ['/app/admin/users/ageCenterActions.php', 'admin_age', 'a vérifié un âge'],
  ['/app/admin/users/userProfile.php?setProfileInfos', 'admin_edit', 'a modifié un compte'],
  ['/app/admin/users/userProfile.php?setPermissionsUser', 'admin_rights', 'a changé des droits'],
  ['/app/admin/users/userPermissions.php?setPermission', 'admin_role', 'a changé un rôle'],
  ['/app/admin/economy/userGigs.php?actionType', 'admin_gigs', 'a modifié des Doro'],
  ['/app/admin/utils/reports.php?updateReport', 'admin_report', 'a traité un signalement'],
  ['/app/admin/contents/contentsActions.php', 'admin_content', 'a décidé d’un contenu'],
  ['/app/admin/utils/servicing.php?type', 'admin_service', 'a réglé le service'],
];
/**
 * The keys are read once, when the module loads, and not again for each request.
 */
const watched = actions.map(([key, ...rest]) => [readKey(key), ...rest] as const);

/** So many lines are kept. */
const room = 1000;

const noted = perWorld((): Line[] => []);

/** Newest first. The sample lines join when staff first look, with the members whom they name. */
export const activity = (world: World): Line[] => [...noted(world), ...sample(world)];

/**
 * Made once for each world, then kept. The lines go back a minute at a time from the oldest noted
 * line, or from now if there is none, so the joined list stays in order of date.
 */
const sample = perWorld((world): Line[] => {
  const luck = new Luck(31);
  // A line about a comment names the poll's first one, so polls without comments are left out.
  const polls = world.contentsOf('poll').filter(({ comments }) => comments.length > 0);
  // Takes 81 of the crowd: the first gets all the refused sign-ins, the other 80 stand for one
  // line each.
  const [forgetful, ...members] = crowd(world).slice(119, 200);
  // Before anything that has been noted.
  const end = noted(world).at(-1)?.date ?? Date.now();
  return members.map((other, index): Line => {
    const poll = luck.pick(polls);
    const comment = poll.comments[0]!;
    const [action, words, typeContent] = luck.pick([
      ['user_register', 's’est inscrit', ''],
      ['poll_vote', `a voté au sondage ${poll.id}`, 'poll'],
      ['comment_add', `a commenté le sondage ${poll.id}`, 'poll_comment'],
      ['story_add', 'a publié une story', ''],
      ['login', 'Mot de passe refusé', ''],
    ] as const);
    // In a sign-in line the forgetful member replaces the one whose turn it is. Such a line also
    // has code 2 and a text that begins with the refusal instead of the name.
    const member = action === 'login' ? forgetful! : other;
    return {
      id: members.length - index,
      date: end - (index + 1) * MINUTE,
      action,
      code: action === 'login' ? 2 : 1,
      member: member.id,
      about: null,
      text: action === 'login' ? `${words} pour ${member.pseudo}` : `${member.pseudo} ${words}`,
      typeContent,
      content: typeContent ? poll.id : 0,
      comment: typeContent === 'poll_comment' ? comment.id : 0,
      reply: 0,
    };
  });
});

/** Writes down what somebody has asked for, and what became of it. */
export function noteActivity(path: string, call: OpenCall, answer: unknown): void {
  const { fields, visitor, world } = call;
  // The last matching row wins. A request to userProfile.php that matched both `setProfileInfos`
  // and `setPermissionsUser` would be noted as 'admin_rights'.
  const known = watched.findLast(([asked]) => isAsked(asked, path, fields));
  if (!known) return;
  const [, action, words] = known;
  const reply = recordOf(answer);
  // An answer without a `statusCode` counts as done.
  const code = Number(reply.statusCode ?? 1);
  // Whoever signs in or registers may have no session yet, so the name that was typed is looked
  // up. A refused sign-in is thus noted under the account that it aimed at, or under nobody if no
  // such account is found.
  const member = visitor ?? world.memberNamed(fields.text('username') || fields.text('pseudo'));
  const error = recordOf(reply.error).FR;
  const lines = noted(world);
  // The suffix that tells a comment or a reply from the content it belongs to; empty for other
  // actions.
  const under = { comment_add: '_comment', reply_add: '_reply' }[action] ?? '';
  const isAbout = under || action === 'poll_vote';
  // A vote sends no `typeContent`, so its kind is set here. A comment on a 'question_received'
  // ends up as 'question_comment', a vote as plain 'poll'.
  const kind = action === 'poll_vote' ? 'poll' : fields.text('typeContent');
  // The new id follows that of the line at the head, so dropping lines at the tail never frees an
  // id for a second use.
  lines.unshift({
    id: (lines[0]?.id ?? room) + 1,
    date: Date.now(),
    action,
    code,
    member: member?.id ?? null,
    about: action.startsWith('admin_') ? fields.number('idUser') || null : null,
    text:
      code === 1
        ? `${member?.pseudo ?? 'Quelqu’un'} ${words}`
        : `${member?.pseudo ?? 'Quelqu’un'} : ${String(error ?? 'refusé')}`,
    typeContent: isAbout ? `${kind.replace('question_received', 'question')}${under}` : '',
    content: isAbout ? fields.number('idContent') || fields.number('idPoll') : 0,
    comment: Number(reply.idContentCreated ?? fields.number('idAnswer')),
    reply: Number(reply.idAnswerCreated ?? 0),
  });
  // Shortening the array drops the oldest lines. Without `Math.min` a shorter list would be
  // stretched to a thousand with holes.
  lines.length = Math.min(lines.length, room);
}

/** As the app reads it. */
export function showLine(line: Line, world: World) {
  // The member may be unknown or no longer in the world; the platform and the picture are then
  // empty, while the line itself is still shown.
  const member = world.members.get(line.member ?? 0);
  return {
    id: line.id,
    line: line.id,
    date: new Date(line.date).toLocaleTimeString('fr-FR', { timeZone: 'Europe/Paris' }),
    statusCode: line.code,
    action: line.action,
    appVersion: '1.0.0',
    platform: member ? fileOf(world, member).platform : '',
    object: line.text,
    color: colorOf(line),
    profileImg: member?.picture ?? '',
    idUser: line.member ?? '',
    idElseUser: line.about,
    typeContent: line.typeContent,
    idContent: line.content,
    idUnderContent: line.comment,
    idUnderAnswers: line.reply,
  };
}

/**
 * Failure comes first: a refused act of staff is red, not orange.
 */
function colorOf({ action, code }: Line): string {
  if (code !== 1) return 'red';
  if (action === 'user_register') return 'green';
  return action.startsWith('admin_') ? 'orange' : 'rgb(230,230,230)';
}
