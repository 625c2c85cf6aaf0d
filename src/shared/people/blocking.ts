import { flip } from '../ask/flip';
import type { Request } from '../ask/useRequest';
import { postForm } from '../net/requests';
import { flag, id, list, record } from '../net/shapes';
import { forgetMessages } from '../state/conversations';
import { followOf, hearFollow } from '../state/follows';
import type { BlockedUser } from '../state/member';
import { dispatch, getState } from '../state/store';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';
import { askSettings } from './ownSettings';
import { Blocking } from './texts';

/** Whom a member blocks or unblocks, wherever that happens. */
export interface Blockable {
  id: string;
  pseudo: string;
  name: string;
  profileImg: string;
}

/** Blocking ends a follow, and a pair of best friends; unblocking brings neither back. */
export function setBlocked(user: Blockable, blocked: boolean): Request<unknown> {
  const follow = followOf(user.id);
  return flip({
    path: '/app/users/userActions.php',
    fields: { action: 'blockUser', idElseUser: user.id },
    to: blocked,
    stands: askSettings({ usersBlocked: list(record({ id_blocked: id })) }, ({ usersBlocked }) =>
      usersBlocked.some(({ id_blocked }) => id_blocked === user.id),
    ),
    show(isBlocked) {
      setApart(user, isBlocked);
      hearFollow(user.id, isBlocked ? 0 : follow);
    },
    onDone() {
      const { youBlocked, youUnblocked } = textsNow(Blocking);
      showToast(`${blocked ? youBlocked : youUnblocked} ${user.pseudo}`);
      // Gone for good, so not before the block holds.
      if (!blocked) return;
      deleteConversation(user.id);
      const isBestFriend = getState().profileUpdate.BFF?.BFF_idUser === user.id;
      if (isBestFriend) dispatch({ type: 'SET_BFF', value: null });
    },
  });
}

function deleteConversation(idContent: string): void {
  dispatch({ type: 'DELETE_CONVERSATION', value: idContent });
  dispatch({ type: 'SET_MESSAGES', value: { type: 'substract', userID: idContent } });
  forgetMessages(idContent);
  void postForm({
    path: '/app/social/messages/conversationDelete.php',
    fields: { idContent, type: 'messages' },
  });
}

/** One of the two has blocked the other, or neither has any more. */
export function keepApart(id: string, apart: boolean): void {
  const { allBlockedAndBlockerUsers: known } = getState().profileUpdate;
  if (known.includes(id) === apart) return;
  const others = known.filter((other) => other !== id);
  dispatch({ type: 'SET_ALL_BLOCKS_USERS', value: apart ? [...others, id] : others });
}

/** Nobody is told that they were blocked: who wants to write to somebody asks. */
export async function findBlocked(idUser: string): Promise<void> {
  const reply = await postForm({
    path: '/app/users/profileInfos.php',
    fields: { idUser },
    shape: record({ hasBeenBlocked: flag }),
    bare: true,
  });
  if (reply.outcome === 'done' && reply.data.hasBeenBlocked) keepApart(idUser, true);
}

function setApart({ id, pseudo, name, profileImg }: Blockable, apart: boolean): void {
  keepApart(id, apart);
  dispatch({ type: 'DELETE_BLOCKED_ID', value: id });
  dispatch({ type: 'DELETE_BLOCKED_USER', value: id });
  if (!apart) return;
  const blocked: BlockedUser = {
    id_blocked: id,
    idElseUser: id,
    pseudoElseUser: pseudo,
    nameElseUser: name,
    profileImgElseUser: profileImg,
    isBlocked: true,
    date: '',
  };
  dispatch({ type: 'ADD_BLOCKED_USER', value: blocked });
  dispatch({ type: 'SET_BLOCKED_ID', value: id });
}
