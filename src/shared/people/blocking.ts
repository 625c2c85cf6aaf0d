import { flip } from '../ask/flip';
import type { Request } from '../ask/useRequest';
import { postForm } from '../net/requests';
import { forgetMessages } from '../state/conversations';
import { followOf, hearFollow } from '../state/follows';
import { dispatch, getState } from '../state/store';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';
import type { Person } from './barred';
import { findBlocked, isAmong, keepApart, keepBarred } from './barred';
import { Blocking } from './texts';

/** Blocking ends a follow, and a pair of best friends; unblocking brings neither back. */
export function setBlocked(user: Person, blocked: boolean): Request<unknown> {
  const follow = followOf(user.id);
  return flip({
    path: '/app/users/userActions.php',
    fields: { action: 'blockUser', idElseUser: user.id },
    unread: !blocked,
    to: blocked,
    stands: isAmong('blocked', user.id),
    show(isBlocked) {
      keepApart(user.id, isBlocked);
      keepBarred('blocked', user, isBlocked);
      hearFollow(user.id, isBlocked ? 0 : follow);
    },
    onDone() {
      const { youBlocked, youUnblocked } = textsNow(Blocking);
      showToast(`${blocked ? youBlocked : youUnblocked} ${user.pseudo}`);
      // They may have blocked the member, too.
      if (!blocked) return void findBlocked(user.id);
      // Gone for good, so not before the block holds.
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
    unread: true,
  });
}
