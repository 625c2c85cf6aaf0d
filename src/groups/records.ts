import type { Read } from '../shared/net/shapes';
import {
  changed,
  flag,
  id,
  list,
  nameText,
  number,
  numberOrNull,
  record,
  text,
  textOrNull,
} from '../shared/net/shapes';
import type { WrittenHere } from '../shared/state/mergeMessages';
import { fromService } from '../shared/state/mergeMessages';

/** A group in a list. */
export const GroupTile = record({
  id,
  title: text,
  icon: text,
  /** A number, or "max". */
  score: text,
  nbParticipants: number,
  /** Its place in the ranking, from 1; null in any other list. */
  nb: numberOrNull,
});
export type GroupTile = Read<typeof GroupTile>;

/** Somebody who asks to join. */
const Asker = record({
  id,
  pseudo: text,
  nom: nameText,
  profile_img: text,
  name_color: textOrNull,
});
export type Asker = Read<typeof Asker>;

const GroupMember = record({
  ...Asker.entries,
  /** 0 member, 1 moderator, 2 owner. */
  permission: number,
  /** Looks at the chat. */
  isOnline: flag,
});
export type GroupMember = Read<typeof GroupMember>;

/** A group as the member who asked for it sees it. */
export const GroupInfo = record({
  id,
  title: text,
  description: text,
  icon: text,
  /** Members ask before they join; otherwise anybody may come in. */
  status: flag,
  score: text,
  /** The owner. */
  id_user: text,
  /** Whatever its name says: the members themselves, the owner first. */
  nbMembers: list(GroupMember),
  askMembers: list(Asker),
  /** 1: its chat is open to the member; 0: they have asked to join. */
  getStatusMember: numberOrNull,
  /** false for staff who look at it from outside. */
  isMember: flag,
  /** The member's own. */
  permission: number,
  notificationStatus: flag,
});
export type GroupInfo = Read<typeof GroupInfo>;

export const mostMembers = 50;

/** What the service says of a message. */
export const ToldMessage = record({
  id,
  id_user: text,
  pseudo: text,
  profileImg: text,
  type: text,
  /** Words, or the name of a file. */
  message: text,
  /** Its age, as it is shown. */
  date: text,
  /** That stands there without a touch. */
  showDate: flag,
});

export const GroupMessage = changed(
  ToldMessage,
  (message): Read<typeof ToldMessage> & WrittenHere => ({ ...message, ...fromService }),
);
export type GroupMessage = Read<typeof GroupMessage>;
