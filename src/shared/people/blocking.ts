import type { BlockedUser } from '../state/member';
import { dispatch, getState } from '../state/store';
import { Blocking } from './texts';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';
import { postForm } from '../net/requests';
import { flag, record } from '../net/shapes';
import { keepFollow } from './useFollow';
import type { Request } from '../ask/useRequest';

/** Whom a member blocks or unblocks, wherever that happens. */
export interface Blockable {
  id: string;
  pseudo: string;
  name: string;
  profileImg: string;
}

const Reply = record({ wasFollowing: flag });

/**
 * The service only knows a toggle: what it doesn't take is taken back here, or the next press would
 * do the opposite of what it says.
 */
const toggle = ({ id }: Blockable) => ({
  path: '/app/users/userActions.php',
  fields: { action: 'blockUser', idElseUser: id },
  shape: Reply,
});

export function block(user: Blockable): Request<{ wasFollowing: boolean }> {
  const { id, pseudo } = user;
  const wasFollowed = getState().profileUpdate.followsUsersID.includes(id);
  return {
    ...toggle(user),
    now() {
      showToast(`${textsNow(Blocking).youBlocked} ${pseudo}`);
      setApart(user, true);
      keepFollow(id, 0);
      dispatch({ type: 'DELETE_FOLLOWS_USER_ID', value: id });
    },
    undo() {
      setApart(user, false);
      if (!wasFollowed) return;
      keepFollow(id, 1);
      dispatch({ type: 'ADD_FOLLOWS_USER_ID', value: id });
    },
    onDone({ wasFollowing }) {
      if (wasFollowing) {
        const { follows } = getState().profileUpdate.userInfos;
        dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'follows', newValue: follows - 1 } });
      }
      // Gone for good, so not before the block holds.
      dispatch({ type: 'DELETE_CONVERSATION', value: id });
      void postForm({
        path: '/app/social/messages/conversationDelete.php',
        fields: { idContent: id, type: 'messages' },
      });
    },
  };
}

export function unblock(user: Blockable): Request<{ wasFollowing: boolean }> {
  return {
    ...toggle(user),
    now() {
      showToast(`${textsNow(Blocking).youUnblocked} ${user.pseudo}`);
      setApart(user, false);
    },
    undo: () => setApart(user, true),
  };
}

function setApart(user: Blockable, apart: boolean): void {
  const { id, pseudo, name, profileImg } = user;
  const { allBlockedAndBlockerUsers } = getState().profileUpdate;
  const others = allBlockedAndBlockerUsers.filter((other) => other !== id);
  dispatch({ type: 'SET_ALL_BLOCKS_USERS', value: apart ? [...others, id] : others });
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
