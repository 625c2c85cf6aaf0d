import { perWorld } from '../world/perWorld';
import type { Member, Message } from '../world/types';
import type { World } from '../world/world';
import { pairOf } from './bonds';
import type { View } from './view';
import { ago } from './view';

/** What a member has set about their conversations, by the id of the other member. */
interface Shelf {
  pinned: Set<number>;
  muted: Set<number>;
  /** What was written until then is gone, for this member alone. */
  deleted: Map<number, number>;
}

const shelves = perWorld(() => new Map<number, Shelf>());

export function shelfOf({ id }: Member, world: World): Shelf {
  const own = shelves(world).get(id) ?? {
    pinned: new Set(),
    muted: new Set(),
    deleted: new Map(),
  };
  shelves(world).set(id, own);
  return own;
}

/** Who may write to a member, and who may call: as the app names it. */
interface Privacy {
  privacyMsgStatus: number;
  privacyDMProfilePicture: number;
  callStatus: number;
  msgRestrictedAge: { min: number | null; max: number | null };
}

const privacies = perWorld(() => new Map<number, Privacy>());

export function messagePrivacyOf({ id }: Member, world: World): Privacy {
  const own = privacies(world).get(id) ?? {
    privacyMsgStatus: 0,
    privacyDMProfilePicture: 1,
    callStatus: 0,
    msgRestrictedAge: { min: null, max: null },
  };
  privacies(world).set(id, own);
  return own;
}

/** The last message of each conversation: pinned ones first, then the newest. */
export function conversationsOf(view: View) {
  const { member, world } = view;
  const { pinned, deleted } = shelfOf(member, world);
  const bestFriend = pairOf(world, member)?.members.find((id) => id !== member.id);
  const last = new Map<number, Message>();
  for (const message of world.messages) {
    const other = otherOf(message, member);
    // Best friends have a card of their own above the list.
    if (other === undefined || other === bestFriend) continue;
    if (world.areApart(member, other) || message.id <= (deleted.get(other) ?? 0)) continue;
    if (message.date >= (last.get(other)?.date ?? 0)) last.set(other, message);
  }
  return [...last]
    .sort(
      ([one, { date }], [other, { date: otherDate }]) =>
        Number(pinned.has(other)) - Number(pinned.has(one)) || otherDate - date,
    )
    .map(([, message]) => conversation(message, view));
}

/** With whom a message was exchanged; nobody, when it is none of the member's. */
function otherOf({ from, to }: Message, { id }: Member): number | undefined {
  if (from === id) return to;
  return to === id ? from : undefined;
}

/** Two members share one, whoever looks at it. */
export const conversationId = (one: number, other: number) =>
  Number([one, other].sort((first, second) => first - second).join(''));

/** The last message of a conversation, as a row of the member's list. */
export function conversation(last: Message, view: View) {
  const { world, member } = view;
  const other = world.members.get(otherOf(last, member)!)!;
  const { pinned, muted } = shelfOf(member, world);
  const unread = world.messages.filter(
    ({ from, to, isRead }) => from === other.id && to === member.id && !isRead,
  );
  const id = conversationId(member.id, other.id);
  return {
    index: `message-${id}`,
    id_conversations: id,
    typeMain: 'message',
    idElseUser: other.id,
    id_expediteur: last.from,
    id_destinataire: last.to,
    pseudoUser: other.pseudo,
    nom: other.name,
    name_color: other.nameColor,
    profile_img: other.picture,
    profile_outline_color: other.outline,
    unreadMsg: unread.length,
    type: last.type,
    message: last.text,
    messageShowed: last.text,
    msg_read: last.isRead ? '1' : null,
    date_send: ago(last.date, view),
    notificationsStatus: Number(!muted.has(other.id)),
    pinned: Number(pinned.has(other.id)),
    userStatusShow: 1,
    userStatus: world.isOnline(other) ? 'En ligne' : ago(last.date, view),
    typing: 0,
    onConv: 0,
  };
}
