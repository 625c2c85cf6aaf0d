/*
 * Answers what the app asks about a conversation between two members, and passes their live signs
 * from one to the other. Requests reach the other member through `otherOf` or a message through
 * `findMessage`; when these give undefined, the entries refuse. Texts, files and duo polls end in
 * `send`, which asks `isOpenTo` before it stores a message; `share` does so for several receivers.
 * `standing` feeds both the answers to the app and `isOpenTo`, so screen and refusal follow the
 * same rules. Much here relies on `exchanged` giving the newest message first.
 */
import { handOut, isKept, throwAway } from '../closedMedias';
import type { Call, Feature, LiveEvent } from '../feature';
import { notAllowed, refuse, unlessSuspended, unreadable } from '../feature';
import { keepFile, keepFilm } from '../medias';
import {
  conversation,
  conversationId,
  exchanged,
  isOver,
  messagePrivacyOf,
  recipient,
  shelfOf,
  showMessage,
  sourceOf,
  takeAway,
  tellMessage,
} from '../records/conversations';
import { hidesActivity, isSeenOnline } from '../records/grades';
import { ageOf } from '../records/members';
import { findStory } from '../records/social';
import { averageOf } from '../records/reviews';
import { ago } from '../records/view';
import { noteSign, takeBackSigns } from '../records/signs';
import { recordOf } from '../relays';
import { newMessage } from '../world/create';
import type { Member, Message, MessageKind } from '../world/types';
import { SERVICE_ID } from '../world/world';

const PAGE = 50;
/**
 * Most receivers of one share; ids after the tenth are dropped without a word.
 */
const SHARED = 10;

/** What two members write to each other: reading it, every way of sending, reactions. */
export const talking: Feature = {
  members: {
    '/app/social/messages/showConversation.php'(call) {
      const other = otherOf(call);
      if (!other || other === call.member) return gone();
      const messages = exchanged(call, other.id);
      // Marks the whole exchange, not just the 50 messages shown, so older pages have nothing left
      // to mark.
      for (const message of messages) if (message.to === call.member.id) message.isRead = true;
      return {
        statusCode: 1,
        messages: messages.slice(0, PAGE).map((message) => showMessage(message, call)),
        lastContentID: messages[0]?.id ?? null,
        ...standing(other, call),
        profileImg: other.picture,
        nameUser: call.member.name,
        needProfilePicture: Number(wantsPicture(other, call)),
        hasPermission: Number(other.staff > 0),
        userMatchRazaRero: Number(haveMatched(call, other)),
        userConnectStatus: lastSeen(other, call),
        premium: Number(other.grade === 'premium'),
        detective: Number(other.grade === 'detective'),
        vip: Number(other.grade === 'vip'),
        badge: other.badge,
        ...averageOf(call.world, other.id),
      };
    },

    /** What is newer than the newest message that the app has. */
    '/app/social/messages/showConversation.php?refresh'(call) {
      const other = otherOf(call);
      if (!other || other === call.member) return gone();
      const last = call.fields.number('lastContentID');
      // Strictly greater, so the message that the app holds isn't sent twice. When nothing is
      // newer, `lastContentID` goes back unchanged.
      const messages = exchanged(call, other.id).filter(({ id }) => id > last);
      for (const message of messages) if (message.to === call.member.id) message.isRead = true;
      return {
        statusCode: 1,
        messages: messages.map((message) => showMessage(message, call)),
        lastContentID: messages[0]?.id ?? last,
        ...standing(other, call),
      };
    },

    /** What is older than the oldest one. */
    '/app/social/messages/showConversation.php?firstIDShowed'(call) {
      const other = otherOf(call);
      if (!other) return gone();
      const first = call.fields.number('firstIDShowed');
      const messages = exchanged(call, other.id).filter(({ id }) => id < first);
      const page = messages.slice(0, PAGE);
      return { statusCode: 1, messages: page.map((message) => showMessage(message, call)) };
    },

    '/app/social/messages/MessageSend.php': unlessSuspended((call) => {
      const { fields, files, world } = call;
      const type = fields.text('type') as MessageKind;
      const text = fields.text('message').trim();
      if (type === 'text' || type === 'gif')
        return text ? send(call, { type, text }) : notAllowed();
      const folder = folders.get(type);
      const file = files.media ?? files.audio ?? files.dataPhotoLive;
      // An `audio` goes to its folder and a `video`, which has none, to `keepFilm`; a type that is
      // neither, such as `poll_duo`, is refused here even with a file.
      if (!file || (!folder && type !== 'video')) return refuse(2, 'Demande inconnue');
      const kept = folder ? keepFile(world, file, folder) : keepFilm(world, file);
      if (!kept) return unreadable();
      return send(call, { type, text: kept });
    }),

    '/app/social/messages/MessageSend.php?type=react'(call) {
      const { fields, member, world } = call;
      const message = findMessage(call);
      if (message?.to !== member.id || world.areApart(member, message.from)) return notAllowed();
      const emoji = fields.text('emoji');
      message.reaction = emoji === 'null' ? null : emoji;
      return undefined;
    },

    /** How much the two have thought alike. */
    '/app/social/messages/MessageSend.php?type=poll_duo': unlessSuspended((call) =>
      send(call, { type: 'poll_duo', text: call.fields.text('percentGame') }),
    ),

    /** A photo that its receiver sees once. */
    '/app/social/messages/MessageSend.php?type=checkLivePhoto'(call) {
      const message = findMessage(call);
      const { member, world } = call;
      if (message?.type !== 'live_photo' || world.areApart(member, message.from)) {
        return notAllowed();
      }
      const folder = 'social/msg_media_live';
      // Opened doesn't yet mean gone: while the file is kept, it can be handed out again. Only
      // with `param` set and the file missing does the photo count as seen.
      const isSeen = message.param !== null && !isKept(world, folder, message.text);
      if (isSeen || isOver(message)) {
        throwAway(world, folder, message.text);
        return refuse(4, 'Cette photo n’est plus visible', 'This photo is gone');
      }
      const isReader = message.from !== member.id;
      // The sender may look at their own photo without marking it as opened; `handOut` is told
      // which of the two asks.
      if (isReader) message.param = 'Ouvert';
      return { statusCode: 1, mediaSrc: handOut(world, folder, message.text, isReader) };
    },

    '/app/social/messages/MessageSend.php?type=content': unlessSuspended(share),
    '/app/social/messages/MessageSend.php?type=profile': unlessSuspended(share),

    '/app/social/messages/conversationDelete.php?type=message'(call) {
      const message = findMessage(call);
      if (message?.from !== call.member.id) return notAllowed();
      takeAway(message, call);
      return undefined;
    },

    '/app/social/messages/conversationInfos.php'(call) {
      const { fields, member, world } = call;
      const other = otherOf(call);
      if (!other) return gone();
      const messages = exchanged(call, other.id);
      const start = fields.number('limitNbContents');
      // `start` counts medias, not messages: 50 skips the first 50 images and videos and gives the
      // next 50 at most.
      const medias = messages
        .filter(({ type }) => type === 'image' || type === 'video')
        .slice(start, start + PAGE)
        .map((message) => ({
          id: message.id,
          type: message.type,
          source: sourceOf(message, call),
        }));
      return {
        statusCode: 1,
        infos: {
          profileImg: other.picture,
          nameUser: other.name,
          pseudoUser: other.pseudo,
          nbMessages: messages.length,
          contentNotifications: Number(!shelfOf(member, world).muted.has(other.id)),
          blockedUser: Number(member.blocked.has(other.id)),
          medias,
        },
      };
    },

    /** A bare list of those whom the member wrote with last. */
    '/app/utils/searchShow.php?lastContactedUsers'(call) {
      const { member, world } = call;
      // `filter` makes a new array, so the sort leaves `world.messages` in its own order, on which
      // `lastSeen` relies.
      const others = world.messages
        .filter(({ from, to }) => from === member.id || to === member.id)
        .sort((one, other) => other.date - one.date)
        .map(({ from, to }) => (from === member.id ? to : from));
      // A `Set` keeps the first place of each id, so everybody stands where their latest message
      // puts them. Those kept apart go before the cut, or they would use up some of the 20 places.
      return [...new Set(others)]
        .filter((id) => !world.areApart(member, id))
        .slice(0, 20)
        .map((id) => recipient(world.person(id), call));
    },
  },

  events: {
    convEnabled: tellOther,
    onWriting: tellOther,
    emojiReact: tellOther,
    disconnect: takeBackSigns,
  },
};

const gone = () => refuse(300, 'Ce compte n’existe plus', 'This account is gone');

/**
 * `video` is missing because `keepFilm` takes it. The folder of `live_photo` must stay the one
 * that `checkLivePhoto` looks in.
 */
const folders = new Map<MessageKind, string>([
  ['image', 'social/msg_media'],
  ['audio', 'social/msg_audio'],
  ['live_photo', 'social/msg_media_live'],
]);

/**
 * Somebody parted by age looks the same as an unknown id. The caller's own id does come through,
 * so entries that can't allow it compare with `member` themselves.
 */
function otherOf({ fields, member, world }: Call): Member | undefined {
  const other = world.members.get(fields.number('idElseUser'));
  return other && !world.partedByAge(member, other.id) ? other : undefined;
}

/**
 * Gives a message only to its sender or receiver, so an id from somebody else's conversation is as
 * good as unknown. Which of the two may act is for each entry to check.
 */
function findMessage({ fields, member, world }: Call): Message | undefined {
  const message = world.messages.find(({ id }) => id === fields.number('idContent'));
  return message && [message.from, message.to].includes(member.id) ? message : undefined;
}

/** What the two may do, which may change while a conversation is open. */
function standing(other: Member, call: Call) {
  const { member, world } = call;
  const privacy = messagePrivacyOf(other, world);
  // The other follows the caller, not the reverse: following somebody doesn't open their messages.
  const isFollowed = other.follows.has(member.id);
  const read = exchanged(call, other.id).find(({ from, isRead }) => from === member.id && isRead);
  // Call status 1 becomes 2 for somebody whom the other doesn't follow; other values pass as they
  // are. `getUserPrivacyStatusMsg` is 1 when writing is barred: status 1, not followed and no
  // match. A match lifts this bar but not the one on calls.
  return {
    callStatus: privacy.callStatus === 1 && !isFollowed ? 2 : privacy.callStatus,
    isVerified: Number(other.isVerified),
    isDisabled: 0,
    isBanned: Number(!!other.gates.suspension),
    userPrivacyAge: privacy.msgRestrictedAge,
    getUserPrivacyStatusMsg: Number(
      privacy.privacyMsgStatus === 1 && !isFollowed && !haveMatched(call, other),
    ),
    lastReadMsgID: read?.id ?? null,
  };
}

const haveMatched = ({ member, world }: Call, other: Member) =>
  !!world.matches.get(member.id)?.has(other.id);

const wantsPicture = (other: Member, { member, world }: Call) =>
  member.picture === 'default.png' && !messagePrivacyOf(other, world).privacyDMProfilePicture;

function lastSeen(other: Member, call: Call): string {
  if (isSeenOnline(other, call)) return 'En ligne';
  if (hidesActivity(call.world, other)) return '';
  // The latest message that they sent to anybody stands for their last visit, or else the day they
  // joined. `findLast` needs `world.messages` in order of sending, which pushing at the end keeps.
  const last = call.world.messages.findLast(({ from }) => from === other.id)?.date ?? other.joined;
  return `${call.member.lang === 'FR' ? 'Vu il y a' : 'Seen'} ${ago(last, call)}`;
}

/** Whether somebody lets this member write to them. */
function isOpenTo(other: Member, call: Call): boolean {
  const { member } = call;
  // Comes before `standing`, so none of the checks below bind the service.
  if (member.id === SERVICE_ID) return true;
  const { getUserPrivacyStatusMsg, isBanned, userPrivacyAge } = standing(other, call);
  const { min, max } = userPrivacyAge;
  const age = ageOf(member);
  // With 18 and null, 25 fits, 17 doesn't, and an unknown age is refused; with null on both sides
  // even an unknown age fits.
  const fits =
    (min === null && max === null) ||
    (age !== null && age >= (min ?? 0) && age <= (max ?? Infinity));
  return fits && !getUserPrivacyStatusMsg && !isBanned && !wantsPicture(other, call);
}

/** A message, to the other member alone. */
function send(call: Call, said: Pick<Message, 'type' | 'text'> & Partial<Message>) {
  const { fields, member, world } = call;
  const other = otherOf(call);
  if (!other || other === member || world.areApart(member, other.id)) return notAllowed();
  if (!isOpenTo(other, call)) {
    return refuse(300, 'Ce membre n’accepte pas tes messages', 'This member refuses your messages');
  }
  // A message from the service notes whose token sent it; for any other sender this stays null.
  const staff =
    member.id === SERVICE_ID ? (world.ownerOf(fields.text('token'))?.pseudo ?? null) : null;
  // Who answers for the service has seen what a colleague has just said.
  if (staff && 'lastContentID' in fields.all) {
    // Say the app knows up to 40 and a colleague has written 42 as the service: the answer is 409
    // with their pseudo. One's own newer message doesn't count.
    const known = fields.number('lastContentID');
    const by = exchanged(call, other.id).find(
      ({ id, from, staff: writer }) => id > known && from === member.id && writer !== staff,
    )?.staff;
    if (by) return refuse(409, `${by} vient de répondre : relis avant d’envoyer`);
  }
  const quoted = fields.number('quotedMessage');
  const story = findStory(call, fields.number('storyID'));
  const message = newMessage(world, {
    from: member.id,
    to: other.id,
    answered: exchanged(call, other.id).find(({ id }) => id === quoted) ?? null,
    story: story?.id ?? 0,
    param: story?.photo ?? null,
    staff,
    ...said,
  });
  world.messages.push(message);
  // The receiver is told here only without a `tempID`. With one, the answer still pairs it with
  // `finalID`, the id of the stored message.
  if (!fields.number('tempID')) tellMessage(message, call);
  const source = sourceOf(message, call);
  // The text is put in lower case but the words aren't, so entries of `suspicious` must be in
  // lower case to match.
  return {
    statusCode: 1,
    tempID: fields.number('tempID'),
    finalID: message.id,
    conversationID: conversationId(member.id, other.id),
    homeMessage: conversation(message, call),
    isSupiciousDetected: suspicious.find((word) => message.text.toLowerCase().includes(word)) ?? 0,
    ...(message.type === 'audio' ? { audioSrc: source } : { mediaSrc: source }),
  };
}

/** Words that the team wants to know about. */
const suspicious = ['mot suspect'];

/** A content or a profile, to several members at once. */
function share(call: Call) {
  const { fields, member, world } = call;
  const type = fields.text('type') as 'content' | 'profile';
  const receivers = fields.list('usersSelected').slice(0, SHARED).map(Number);
  // Whoever can't be reached is left out silently: ten chosen and three refused give
  // `countUsersShare` 7. Only when nobody is left does the whole share fail.
  const reached = receivers.filter((id) => {
    const other = world.members.get(id);
    return other && other !== member && !world.areApart(member, id) && isOpenTo(other, call);
  });
  if (reached.length === 0) return notAllowed();
  const messages = reached.map((to) =>
    newMessage(world, {
      from: member.id,
      to,
      type,
      text: fields.text('message'),
      param: fields.text('param').trim() || null,
    }),
  );
  for (const message of messages) {
    world.messages.push(message);
    tellMessage(message, call);
  }
  return {
    statusCode: 1,
    countUsersShare: messages.length,
    homeMessage: messages.map((message) => conversation(message, call)),
  };
}

/** {id: "7-9.onWriting", status}: from the first to the second, who hears it under that name. */
function tellOther(event: LiveEvent): void {
  const { payload, from, toMember, world } = event;
  const { id, status } = recordOf(payload);
  const [, sender, receiver, sign] =
    /^(\d+)-(\d+)\.(isConvEnabled|onWriting|emoji)$/.exec(String(id)) ?? [];
  const member = world.members.get(Number(sender));
  // `7-9.onWriting` counts only on the line of 7. A name that doesn't fit the pattern gives NaN as
  // sender, finds no member and stops here too.
  if (!member || member.id !== from || world.areApart(member, Number(receiver))) return;
  const tell = (what: unknown) => toMember(Number(receiver), String(id), what);
  tell(status);
  // A sign that is on leaves behind how to turn it off, for when the line drops; one that is off
  // clears this. An emoji is over at once and leaves nothing.
  if (sign !== 'emoji') noteSign(event, String(id), status ? () => tell(false) : null);
}
