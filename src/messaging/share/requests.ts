import { onceAmong } from '../../shared/ask/onceAmong';
import type { Request } from '../../shared/ask/useRequest';
import { isMe } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { changed, list, number, record } from '../../shared/net/shapes';
import { conversationsPage } from '../../shared/state/conversationPages';
import { DataConversation } from '../../shared/state/messages';
import type { DataUser } from '../../shared/state/records';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import { moveUp } from '../moveUp';
import { ContentShare } from './texts';

/** A content, by its kind, or a profile. */
export interface Shared {
  typeContent: string;
  idContent: string;
}

const Taken = record({ countUsersShare: number, homeMessage: list(DataConversation) });
const Conversations = record({ messages: list(DataConversation) });
const idsOf = (users: readonly DataUser[]) => users.map(({ id }) => id);

/** A message of its own to each of them. */
export function share(
  { typeContent, idContent }: Shared,
  users: readonly DataUser[],
  param: string,
  onDone: () => void,
) {
  const type = typeContent === 'profile' ? 'profile' : 'content';
  const message = `${typeContent}=${idContent}`;
  const ids = idsOf(users);
  const isAlike = (row: DataConversation) =>
    row.message === message && isMe(row.id_expediteur) && ids.includes(row.idElseUser);
  return {
    ...onceAmong(
      {
        path: '/app/social/messages/MessageSend.php',
        fields: { type, usersSelected: ids, message, param },
        shape: Taken,
      },
      {
        ...conversationsPage(0, []),
        shape: changed(Conversations, ({ messages }) =>
          messages.filter(isAlike).map((row) => ({ ...row, id: row.index })),
        ),
      },
      (homeMessage) => ({ countUsersShare: homeMessage.length, homeMessage }),
    ),
    onDone({ countUsersShare, homeMessage }: Read<typeof Taken>) {
      const texts = textsNow(ContentShare);
      const [toOne, toMany] =
        type === 'profile'
          ? [texts.sendedProfile, texts.sendedProfile2]
          : [texts.sended, texts.sended2];
      showToast(
        users.length === 1
          ? `${toOne} ${users[0]!.pseudo}`
          : `${toMany} ${countUsersShare} / ${users.length} ${texts.users}`,
      );
      homeMessage.forEach(moveUp);
      onDone();
    },
  } satisfies Request<Read<typeof Taken>>;
}

export interface Room {
  roomID: string;
  roomPseudo: string;
  subject: string;
}

/** Asks them into the live in which the member is. */
export function invite(
  { roomID, roomPseudo, subject }: Room,
  users: readonly DataUser[],
  onDone: () => void,
): Request<unknown> {
  return {
    path: '/app/contents/lives/tovreLiveActions.php',
    fields: { invitUsers: 'true', usersSelected: idsOf(users), roomID, roomPseudo, subject },
    unread: true,
    onDone() {
      showToast(textsNow(ContentShare).invitedLive);
      onDone();
    },
  };
}
