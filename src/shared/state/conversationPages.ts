import type { Form } from '../net/requests';
import { postForm } from '../net/requests';
import type { Read, Shape } from '../net/shapes';
import { list, orNull, record } from '../net/shapes';
import { DataConversation, MemberGroup } from './messages';
import { dispatch, getState } from './store';

const Conversations = record({ messages: list(DataConversation), group: orNull(MemberGroup) });

/** The member's conversations, and their group; `known`: the ids of those on screen. */
export const conversationsPage = (
  limitNbContents: number,
  known: readonly string[],
): Omit<Form<Read<typeof Conversations>>, 'arrival'> => ({
  path: '/app/social/messages/MessagesShow.php',
  fields: { getMessages: 1, limitNbContents, indexAlreadyLoaded: known.length ? known : '' },
  shape: Conversations,
  bare: true,
});

/**
 * The latest that two members have written: as asked for where older messages are, which marks none as
 * read.
 */
export const latestWith = <Data>(
  idElseUser: string,
  messages: Shape<Data>,
): Omit<Form<{ messages: Data }>, 'arrival'> => ({
  path: '/app/social/messages/showConversation.php',
  fields: {
    idElseUser,
    showConversation: 1,
    limitNbContents: 50,
    firstIDShowed: 2 ** 31 - 1,
    adminTOKEN: 'null',
  },
  shape: record({ messages }),
  bare: true,
});

/**
 * Whether a member has a group comes with their conversations: asked for where it must be known, and
 * `anew` where it may have changed.
 */
export async function learnOwnGroup(anew = false): Promise<void> {
  if (getState().messages.group !== undefined && !anew) return;
  const reply = await postForm(conversationsPage(0, []));
  if (reply.outcome === 'done') dispatch({ type: 'HEAR_GROUP', value: reply.data.group });
}

/** The conversations that the list doesn't hold yet. */
export async function fetchNewConversations(): Promise<DataConversation[]> {
  const known = getState().messages.list.rows.map(({ id_conversations }) => id_conversations);
  const reply = await postForm(conversationsPage(0, known));
  return reply.outcome === 'done' ? reply.data.messages : [];
}
