import type { Moment } from '../shared/basics/freshness';
import { thisMoment } from '../shared/basics/freshness';
import type { LoadedState } from '../shared/ask/useLoaded';
import { useLoaded } from '../shared/ask/useLoaded';
import type { Arrival, Form } from '../shared/net/requests';
import type { Read } from '../shared/net/shapes';
import { askPatiently, postForm, seenIn } from '../shared/net/requests';
import { perStay } from '../shared/net/session';
import { changed, list, number, record } from '../shared/net/shapes';
import { learnOwnGroup } from '../shared/state/conversationPages';
import { newestID, oldestID } from '../shared/state/mergeMessages';
import { getState } from '../shared/state/store';
import { GroupInfo, GroupMessage } from './records';
import { chats, refusals, setGroup, takeIn, useGroupInfo } from './state';

const path = '/app/contents/groups/groupShow.php';
export const actions = '/app/contents/groups/groupActions.php';

const Home = record({ groupInfo: GroupInfo, dataMessages: list(GroupMessage) });
const Answer = record({ statusCode: number });
const Newer = record({ dataMessages: list(GroupMessage) });

interface Opened {
  /** As the staff see it from outside. */
  asStaff?: boolean;
  /** Its chat is open, so that the member reads what it brings. */
  reads?: boolean;
}

/** A group and the newest messages of its chat: at once what is known of it, then as the service has it. */
export function useGroup(
  idGroup: string,
  { asStaff = false, reads = false }: Opened = {},
): Omit<LoadedState<GroupInfo>, 'change'> {
  const group = useGroupInfo(idGroup);
  const refusal = refusals.useValue(idGroup);
  const loaded = useLoaded({
    of: `${idGroup} ${asStaff}`,
    ...homeOf(idGroup, asStaff),
    onLoaded(home, askedAt) {
      void takeHome(home, askedAt);
      if (reads && home.groupInfo.isMember) markRead(idGroup);
    },
    onRefused: (error) => takeRefusal(idGroup, error),
  });
  // It may go while the member looks at it: then nothing of it stays.
  return refusal === undefined
    ? { ...loaded, data: group ?? loaded.data?.groupInfo ?? null }
    : { ...loaded, data: null, status: 'failed', error: refusal };
}

const homeOf = (idGroup: string, asStaff = false) => ({
  path,
  fields: { type: 'showHome', idGroup, ...(asStaff && { fromAdmin: 1 }) },
  shape: Home,
});

/** Whether the member has left, or the group has gone: for an answer that was lost. */
export function leftOf(idGroup: string): Arrival<unknown> {
  return {
    look: {
      path,
      fields: { type: 'showHome', idGroup },
      bare: 'always',
      shape(value) {
        if (Answer(value)?.statusCode !== 1) return 'gone';
        const home = Home(value);
        return home && (home.groupInfo.isMember ? null : 'left');
      },
    },
  };
}

/** When an answer was lost, the group itself tells whether it was heard. */
export const seenInGroup = <Data>(
  idGroup: string,
  told: (group: GroupInfo) => Data | false | null,
) => seenIn(homeOf(idGroup), ({ groupInfo }) => told(groupInfo));

/** Asks for a group anew, beside the pages that show it; false when no answer comes. */
export async function reload(idGroup: string, asStaff = false): Promise<boolean> {
  const askedAt = thisMoment();
  const newest = newestID(chats.messagesOf(idGroup));
  const reply = await postForm(homeOf(idGroup, asStaff));
  if (reply.outcome === 'done') await takeHome(reply.data, askedAt, newest);
  if (reply.outcome === 'refused') takeRefusal(idGroup, reply.error);
  return reply.outcome !== 'failed';
}

/** The same for whoever has its chat open. */
export async function reloadChat(idGroup: string, asStaff: boolean): Promise<boolean> {
  const isAnswered = await reload(idGroup, asStaff);
  if (isAnswered && !asStaff) markRead(idGroup);
  return isAnswered;
}

/** Where their own group has gone, the member may found or join another one. */
function takeRefusal(idGroup: string, error: string): void {
  refusals.set(idGroup, error);
  if (getState().messages.group?.id === idGroup) void learnOwnGroup(true);
}

/** So many of the newest messages are looked at once more. */
const page = 50;

/**
 * Brings the newest messages without the group around them: all, as nobody tells when staff delete one.
 * False when no answer comes.
 */
export async function reloadMessages(idGroup: string, asStaff: boolean): Promise<boolean> {
  const shown = chats.messagesOf(idGroup);
  const oldest = oldestID(shown.slice(0, page));
  if (oldest === undefined) return reloadChat(idGroup, asStaff);
  const reply = await postForm(newerThan(idGroup, Number(oldest) - 1));
  if (reply.outcome === 'failed') return false;
  // The group itself tells what has become of it, and of messages that aren't repeated.
  const isRepeated = ({ id }: GroupMessage) => shown.some((message) => message.id === id);
  if (reply.outcome === 'refused' || !reply.data.some(isRepeated)) {
    return reloadChat(idGroup, asStaff);
  }
  const hasNews = newestID(reply.data) > (answered.get(idGroup) ?? 0);
  takeMessages(idGroup, reply.data, { since: newestID(shown), from: Number(oldest) });
  if (hasNews && !asStaff) markRead(idGroup);
  return true;
}

/** `newest`: the newest message that was shown when it was asked for. */
async function takeHome(
  { groupInfo, dataMessages }: Read<typeof Home>,
  askedAt: Moment,
  newest = 0,
): Promise<void> {
  // What couldn't be sent at the last visit still stands there.
  if (groupInfo.isMember) await chats.recallMessages(groupInfo.id);
  const before = chats.messagesOf(groupInfo.id);
  takeMessages(groupInfo.id, dataMessages, { since: Math.max(newest, newestID(dataMessages)) });
  refusals.set(groupInfo.id, undefined);
  setGroup(groupInfo, askedAt);
  const first = oldestID(dataMessages);
  const older = before.filter(({ id, status }) => status === 'sent' && Number(id) < Number(first));
  if (older.length > 0 && before.every(({ id }) => id !== first)) {
    void fillGap(groupInfo.id, older.slice(0, page));
  }
}

/** More has been written since the last visit than comes with the group, and no older page can be asked for. */
async function fillGap(idGroup: string, older: readonly GroupMessage[]): Promise<void> {
  const written = await askPatiently(newerThan(idGroup, Number(oldestID(older)) - 1));
  if (written) takeIn(idGroup, written);
}

/** Up to where the service has told each chat: of what was only heard, it doesn't know that it is read. */
const answered = perStay(new Map<string, number>());

function takeMessages(...[idGroup, messages, page]: Required<Parameters<typeof takeIn>>): void {
  takeIn(idGroup, messages, page);
  answered.set(idGroup, newestID(messages));
}

/** Asks for what has been written after a message. */
export function newerThan(idGroup: string, lastContentID: number): Form<GroupMessage[]> {
  return {
    path,
    fields: { type: 'refresh', idGroup, lastContentID },
    shape: changed(Newer, ({ dataMessages }) => dataMessages),
  };
}

export function markRead(idGroup: string): void {
  void postForm({ path: actions, fields: { action: 'updateLastSeen', idGroup }, unread: true });
}
