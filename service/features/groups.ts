/*
 * Runs the groups: browsing them, joining or asking to, writing, moderating, giving Doro and
 * creating new ones. Most actions on an existing group are wrapped in within, which finds the
 * group and compares the caller's rank with the least one needed before the action runs. Ranks are
 * the numbers stored in group.members, and group.owner names the owner besides. Entry is decided
 * by whyNot both when somebody joins and when a moderator accepts a request, since things may have
 * changed in between. Actions change the group object in place, and departures go through leave.
 */
import type { Call, Feature } from '../feature';
import { badPhoto, notAllowed, refuse, unlessSuspended, unreadable } from '../feature';
import { keepFile } from '../medias';
import { answerNowAndThen, isHere, tell, write } from '../records/groupChat';
import { groupOf, groupTile, showGroup, groupMessages } from '../records/groups';
import { pay } from '../trades';
import { plain } from '../world/texts';
import type { Group, Member } from '../world/types';

/**
 * Checked on entry only, by whyNot, so a group at 50 takes nobody until somebody leaves.
 */
const MOST_MEMBERS = 50;
const TITLE = 25;
const DESCRIPTION = 250;
const LEAST_SCORE = 30;

/** Where the files of a chat lie, by the kind of the message. */
const folders = new Map([
  ['image', 'groups_media'],
  ['audio', 'groups_audio'],
]);

/** Groups: finding one, belonging to it, writing in it, and running it. */
export const groups: Feature = {
  members: {
    '/app/contents/groups/groupShow.php?type=explore'({ member, world }) {
      const all = [...world.groups.values()];
      // Sorts a copy, highest value first, so each list starts from the same untouched array. In
      // the trends a group without messages counts as 0 and comes last.
      const by = (value: (group: Group) => number) =>
        all.toSorted((one, other) => value(other) - value(one)).map(groupTile);
      const known = ({ members }: Group) =>
        [...members.keys()].filter((id) => member.follows.has(id));
      return {
        statusCode: 1,
        dataTrendsContents: by(({ messages }) => messages.at(-1)?.date ?? 0),
        dataRecommendedContents: by((group) => known(group).length).slice(0, 6),
        dataRecentsContents: by(({ id }) => id),
        dataRanksContents: by(({ score }) => score).map((tile, place) => ({
          ...tile,
          nb: place + 1,
        })),
      };
    },

    '/app/contents/groups/groupShow.php?type=searchGroup'({ fields, world }) {
      const searchText = fields.text('searchText');
      // Both the search and the group's text go through plain, so they are compared in the same
      // form.
      const wanted = plain(searchText);
      const dataSearched = [...world.groups.values()]
        .filter(({ title, description }) => plain(`${title} ${description}`).includes(wanted))
        .map(groupTile);
      return { statusCode: 1, searchText, dataSearched };
    },

    '/app/contents/groups/groupShow.php?type=showHome'(call) {
      const group = findGroup(call);
      if (!group) return gone();
      // The flag alone isn't enough: the caller must also be staff.
      const asStaff = call.fields.flag('fromAdmin') && call.member.staff > 0;
      const home = showGroup(group, call, (other) => isHere(other, group, call.world), asStaff);
      return { statusCode: 1, ...home };
    },

    /** What is newer than the newest message that the app has. */
    '/app/contents/groups/groupShow.php?type=refresh': within((call, group) => {
      // In a group without messages the app gets its own number back and can go on asking from
      // there.
      const last = call.fields.number('lastContentID');
      return {
        statusCode: 1,
        dataMessages: groupMessages(group, call, last),
        lastContentID: group.messages.at(-1)?.id ?? last,
      };
    }, 'staff'),

    '/app/contents/groups/groupActions.php?action=join'(call) {
      const { fields, member, world } = call;
      const group = findGroup(call);
      if (!group) return gone();
      // The app is told 1 for being in, 0 for waiting to be let in, and 2 when entry is refused.
      const status = (currentMemberStatus: number) => ({ statusCode: 1, currentMemberStatus });
      // Staff get in to look without being added to the members, so nothing below applies to them.
      if (fields.flag('fromAdmin')) return member.staff > 0 ? status(1) : notAllowed();
      // Joining twice is harmless: it answers 1 before whyNot could object that the member already
      // has a group.
      if (group.members.has(member.id)) return status(1);
      // Once it is open, nobody has to let in who has asked before.
      if (group.isClosed && group.requests.has(member.id)) return status(0);
      const refusal = member.gates.suspension ? notAllowed() : whyNot(member, group, call);
      if (refusal) return { ...refusal, currentMemberStatus: 2 };
      if (!group.isClosed) {
        // A request left from when the group was closed would otherwise still wait for an answer
        // after its sender is in.
        group.requests.delete(member.id);
        group.members.set(member.id, 0);
        return status(1);
      }
      group.requests.add(member.id);
      for (const [to, permission] of group.members) {
        // Only moderators, at 1, and the owner, at 2, can answer a request, so plain members at 0
        // aren't told.
        if (permission > 0) {
          world.notify({ to, from: member.id, type: 'group_ask', about: group.id });
        }
      }
      return status(0);
    },

    '/app/contents/groups/groupActions.php?action=sendMessage': unlessSuspended(
      within((call, group) => {
        const { fields, files, world } = call;
        const type = fields.text('type');
        // Only image and audio have a folder. For them the message text becomes what keepFile
        // returns and the message field is ignored.
        const folder = folders.get(type);
        const text = folder
          ? keepFile(world, files.media ?? files.audio, `contents/groups/${folder}`)
          : fields.text('message').trim();
        // Null can only come from keepFile, as trimmed text is at least an empty string. It has to
        // be told apart before the next test, which would answer it as not allowed.
        if (text === null) return unreadable();
        if (!text || !(folder || type === 'text')) return notAllowed();
        const message = write(group, call.member, { type, text }, world);
        // Comes after write, so the message is already in the group when an answer is considered.
        answerNowAndThen(group, call);
        // tempID goes back as it came, next to the final id, so the app can match the answer to
        // what it sent. Text messages get no source field, because spreading undefined adds
        // nothing.
        return {
          statusCode: 1,
          tempID: fields.number('tempID'),
          finalID: message.id,
          ...(folder && { [type === 'audio' ? 'audioSrc' : 'mediaSrc']: text }),
        };
      }),
    ),

    '/app/contents/groups/groupActions.php?action=updateLastSeen'(call) {
      const group = findGroup(call);
      // Staff who look on from outside leave no trace in the read marks.
      if (group?.members.has(call.member.id)) {
        group.read.set(call.member.id, group.messages.at(-1)?.id ?? 0);
      }
    },

    '/app/contents/groups/groupActions.php?action=setNotifications': within((call, group) => {
      // The set holds those who want no notifications, so new members get them without an entry.
      if (call.fields.flag('valueNotif')) group.muted.delete(call.member.id);
      else group.muted.add(call.member.id);
      return undefined;
    }),

    '/app/contents/groups/groupActions.php?action=setStatus': within((call, group) => {
      group.isClosed = call.fields.flag('value');
      return undefined;
    }, 'moderator'),

    '/app/contents/groups/groupActions.php?action=treatRequest': within((call, group) => {
      const { fields, member, world } = call;
      const asker = world.members.get(fields.number('idElseUser'));
      // Several moderators may answer the same request; the first removes it and the others are
      // told so.
      if (!asker || !group.requests.has(asker.id))
        return refuse(4, 'Cette demande a déjà reçu une réponse', 'This request has been answered');
      if (fields.flag('value')) {
        // Checked again here because the group may have filled up, or the asker joined elsewhere,
        // since asking.
        const refusal = whyNot(asker, group, call);
        if (refusal) {
          // A request that can't succeed any more is dropped. If the group is merely full it
          // stays, and can be accepted once there is room.
          if (groupOf(call, asker)) group.requests.delete(asker.id);
          return refusal;
        }
        group.members.set(asker.id, 0);
        world.notify({ to: asker.id, from: member.id, type: 'group_accept', about: group.id });
      }
      // Reached after a yes and after a no; a refused asker gets no notice from here.
      group.requests.delete(asker.id);
      return undefined;
    }, 'moderator'),

    '/app/contents/groups/groupActions.php?action=deleteMember': within((call, group) => {
      const other = call.fields.number('idElseUser');
      if (!group.members.has(other)) return left();
      // The owner can't be removed, and removing oneself is left to leaveGroup.
      if (other === group.owner || other === call.member.id) return notAllowed();
      leave(group, other, call);
      return undefined;
    }, 'moderator'),

    '/app/contents/groups/groupActions.php?action=setPermission': within((call, group) => {
      const other = call.fields.number('idElseUser');
      if (!group.members.has(other)) return left();
      // Keeps the owner at rank 2, which the next line would lower to 1 or 0.
      if (other === group.owner) return notAllowed();
      group.members.set(other, call.fields.flag('newPermission') ? 1 : 0);
      return undefined;
    }, 'owner'),

    /** The higher the group's score, the more its members may give each other at once. */
    '/app/contents/groups/groupActions.php?action=giveGigs': within((call, group) => {
      const { fields, member, world } = call;
      const other = world.members.get(fields.number('idElseUser'));
      if (!other || !group.members.has(other.id)) return left();
      if (other === member) return notAllowed();
      // A score of 47 allows 5 Doro at once. Below a score of 5 this is 0, and as the least gift
      // is 1, nothing can be given yet.
      const most = Math.round(group.score / 10);
      const value = amountIn(call, 1);
      // amountIn returns either the number or a ready refusal, so anything else than a number is
      // the answer itself.
      if (typeof value !== 'number') return value;
      if (value > most)
        return refuse(
          4,
          `Tu peux offrir ${most} Doro au plus`,
          `You can give ${most} Doro at most`,
        );
      const refusal = pay(call, value);
      // The other member is credited only once the payment has gone through.
      if (!refusal) other.gigs += value;
      return refusal;
    }),

    '/app/contents/groups/groupActions.php?action=addScore': within((call, group) => {
      const value = amountIn(call, LEAST_SCORE);
      if (typeof value !== 'number') return value;
      const refusal = pay(call, value);
      if (refusal) return refusal;
      // Three Doro make one point, rounded to the nearest: 30 gives 10 and 50 gives 17.
      const addScore = Math.round(value / 3);
      group.score += addScore;
      return { statusCode: 1, addScore };
    }),

    '/app/contents/groups/groupActions.php?action=leaveGroup': within((call, group) => {
      // An owner can't walk out and leave the group without one; the way to end it is to delete
      // it.
      if (call.member.id === group.owner) return notAllowed();
      leave(group, call.member.id, call);
      return undefined;
    }),

    '/app/contents/contentDelete.php?type=group'({ fields, member, world }) {
      const group = world.groups.get(fields.number('idContent'));
      if (!group) return gone();
      if (group.owner !== member.id && !member.staff) return notAllowed();
      world.groups.delete(group.id);
      return undefined;
    },

    '/app/contents/groups/groupCreate.php?type=title': (call) =>
      groupOf(call, call.member) ? alreadyIn() : wrongTitle(call.fields.text('value'), call),
    '/app/contents/groups/groupCreate.php?type=description': ({ fields }) =>
      wrongDescription(fields.text('value')),
    '/app/contents/groups/groupCreate.php?type=icon': ({ files, world }) =>
      keepFile(world, files.icon, 'contents/groups/groups_icon') ? undefined : badPhoto(),

    '/app/contents/groups/groupCreate.php?type=create': unlessSuspended((call) => {
      const { fields, files, member, world } = call;
      // Trimmed before the checks, so spaces at the ends neither count towards the length nor get
      // stored.
      const title = fields.text('title').trim();
      const description = fields.words('description').trim();
      // The title and description steps only check and keep nothing, so everything is checked
      // again here. Each check gives undefined when all is well, which lets ?? go on to the next;
      // the first refusal wins.
      const wrong =
        (groupOf(call, member) && alreadyIn()) ??
        wrongTitle(title, call) ??
        wrongDescription(description);
      if (wrong) return wrong;
      // Kept only once the texts have passed, so a refused title doesn't leave an icon behind.
      const icon = keepFile(world, files.icon, 'contents/groups/groups_icon');
      if (!icon) return badPhoto();
      const id = world.nextId('group');
      // The owner stands in two places that must agree: the owner field, and rank 2 in members,
      // which is what within reads.
      world.groups.set(id, {
        id,
        title,
        description,
        icon,
        isClosed: fields.flag('statusGroup'),
        score: 0,
        owner: member.id,
        members: new Map([[member.id, 2]]),
        requests: new Set(),
        messages: [],
        read: new Map(),
        muted: new Set(),
        answers: [],
      });
      return { statusCode: 1, IDGroupCreated: id };
    }),
  },
};

/**
 * The numbers from 0 up are those stored in group.members. Staff lies below member, so an action
 * open to staff is open to all members too.
 */
const ranks = { staff: -1, member: 0, moderator: 1, owner: 2 };

/** For those who belong to the group, and have so much to say in it. */
function within(act: (call: Call, group: Group) => unknown, least: keyof typeof ranks = 'member') {
  return (call: Call) => {
    const group = findGroup(call);
    if (!group) return gone();
    // Uses ?? because a plain member's rank is 0, which || would throw away. Staff who belong to
    // the group count by their rank in it; from outside they get -1, enough for refresh but not
    // for writing. Everybody else gets -2 and reaches nothing.
    const role = group.members.get(call.member.id) ?? (call.member.staff > 0 ? -1 : -2);
    return role >= ranks[least] ? act(call, group) : notAllowed();
  };
}

const findGroup = ({ fields, world }: Call) => world.groups.get(fields.number('idGroup'));

const gone = () => refuse(404, 'Ce groupe n’existe plus', 'This group is gone');
const left = () => refuse(4, 'Ce membre a quitté le groupe', 'This member has left the group');
const alreadyIn = () => refuse(4, 'Tu as déjà un groupe', 'You already have a group');

/** Why somebody can't come in. */
function whyNot(member: Member, group: Group, call: Call) {
  // Comes first, so a full group answers that it is full even to somebody who has another group.
  if (group.members.size >= MOST_MEMBERS)
    return refuse(4, 'Le groupe est complet', 'The group is full');
  if (!groupOf(call, member)) return undefined;
  // The same obstacle is worded for whoever reads it: the member who wants in, or the moderator
  // who answers for them.
  return member === call.member
    ? refuse(4, 'Quitte d’abord ton groupe', 'Leave your own group first')
    : refuse(4, 'Ce membre a rejoint un autre groupe', 'This member has joined another group');
}

/** Who looks at the chat learns it, also the one whose time there has ended. */
function leave(group: Group, id: number, call: Call): void {
  tell(call, group, id, 'groupDisconnect', id);
  // Follows the telling, which is meant to reach this member too. Their messages stay, but the
  // read mark and muting go, so coming back starts afresh.
  group.members.delete(id);
  group.read.delete(id);
  group.muted.delete(id);
}

/** What the member offers, if it is a whole number and enough; otherwise why not. */
function amountIn({ fields }: Call, least: number) {
  const value = Number(fields.text('value'));
  // Refuses fractions such as 2.5, and text like abc, which becomes NaN. Negative amounts fall
  // below the least, so nobody can pay less than nothing.
  return Number.isInteger(value) && value >= least
    ? value
    : refuse(4, `Il faut au moins ${least} Doro`, `At least ${least} Doro are needed`);
}

function wrongTitle(title: string, { world }: Call) {
  // The length is taken as given, spaces included: 25 characters pass and 26 don't.
  if (!title.trim() || title.length > TITLE)
    return refuse(
      4,
      `Un titre a de 1 à ${TITLE} caractères`,
      `A title has 1 to ${TITLE} characters`,
    );
  // Titles are compared in their plain form, so two that differ only in what plain evens out count
  // as the same.
  const isTaken = [...world.groups.values()].some((group) => plain(group.title) === plain(title));
  return isTaken ? refuse(4, 'Ce titre est déjà pris', 'This title is taken') : undefined;
}

function wrongDescription(text: string) {
  return text.trim() && text.length <= DESCRIPTION
    ? undefined
    : refuse(
        4,
        `Une description a de 1 à ${DESCRIPTION} caractères`,
        `A description has 1 to ${DESCRIPTION} characters`,
      );
}
