import { sharedValues } from '../shared/basics/sharedValue';
import { currentStay, isMe } from '../shared/net/session';
import { mergeMessages } from '../shared/state/mergeMessages';
import { dispatch, getState } from '../shared/state/store';
import type { GroupInfo, GroupMember, GroupMessage } from './records';

/** The groups that have been opened: a page, its options and its chat show the same one. */
const groups = sharedValues<GroupInfo>();
/** Newest message first. */
const chats = sharedValues<readonly GroupMessage[]>();
const none: readonly GroupMessage[] = [];

/** Whoever signs in next finds nothing of them. */
const keyOf = (idGroup: string) => `${currentStay()} ${idGroup}`;

export const useGroupInfo = (idGroup: string) => groups.useValue(keyOf(idGroup));
export const useChat = (idGroup: string) => chats.useValue(keyOf(idGroup)) ?? none;
export const chatOf = (idGroup: string) => chats.get(keyOf(idGroup)) ?? none;

/** As the service has it; a member's own group also stands above their conversations. */
export function setGroup(info: GroupInfo): void {
  const { id, title, icon, isMember } = info;
  groups.set(keyOf(id), info);
  const isOwn = getState().messages.group?.id === id;
  if (isMember) dispatch({ type: 'SET_GROUP', value: { id, title, icon, unreadMsg: 0 } });
  else if (isOwn) dispatch({ type: 'SET_GROUP', value: null });
}

/** Nothing of it is to be shown any more. */
export function forgetGroup(idGroup: string): void {
  groups.set(keyOf(idGroup), undefined);
  chats.set(keyOf(idGroup), undefined);
}

export function changeGroup(
  idGroup: string,
  change: (info: GroupInfo) => Partial<GroupInfo>,
): void {
  const now = groups.get(keyOf(idGroup));
  if (now) groups.set(keyOf(idGroup), { ...now, ...change(now) });
}

export function changeMember(
  idGroup: string,
  id: string,
  fields: Partial<Pick<GroupMember, 'permission' | 'isOnline'>>,
): void {
  changeGroup(idGroup, ({ nbMembers }) => ({
    nbMembers: nbMembers.map((member) => (member.id === id ? { ...member, ...fields } : member)),
  }));
}

export function changeChat(
  idGroup: string,
  change: (shown: readonly GroupMessage[]) => readonly GroupMessage[],
): void {
  chats.set(keyOf(idGroup), change(chatOf(idGroup)));
}

/** `since`: see `mergeMessages`. */
export function takeIn(idGroup: string, incoming: readonly GroupMessage[], since?: number): void {
  changeChat(idGroup, (shown) => mergeMessages(shown, incoming, { isOwn, since }));
}

export const isOwn = ({ id_user }: GroupMessage) => isMe(id_user);
