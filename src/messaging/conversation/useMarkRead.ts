import { useEffect } from 'react';
import { sameId } from '../../shared/state/ids';
import { dispatch, getState, useStore } from '../../shared/state/store';
import type { Talk } from './talk';

/** While a conversation is in front its messages are read: no list and no badge counts them. */
export function useMarkRead(
  { other: idElseUser, staffKey }: Talk,
  isInFront: boolean,
  newest: number,
  isBehind: boolean,
): void {
  // What others wrote to the service isn't the member's own.
  const inFront = isInFront && !staffKey;
  // A list that comes as the member is back may have been written before this conversation was read. What
  // it counts while this one waits for a line hasn't been seen.
  const isCounted = useStore(
    ({ messages }) =>
      !isBehind &&
      messages.list.rows.some((row) => sameId(row.idElseUser, idElseUser) && row.unreadMsg > 0),
  );

  useEffect(() => {
    if (!inFront) return;
    dispatch({ type: 'SET_ID_USER_CURRENT', value: idElseUser });
    return () => {
      // Another conversation may have taken its place already.
      if (getState().messages.idUserCurrent !== idElseUser) return;
      dispatch({ type: 'SET_ID_USER_CURRENT', value: null });
    };
  }, [idElseUser, inFront]);

  useEffect(() => {
    if (!inFront) return;
    dispatch({ type: 'SET_MESSAGES', value: { type: 'substract', userID: idElseUser } });
    dispatch({ type: 'READ_CONVERSATION', value: idElseUser });
    const { BFF } = getState().profileUpdate;
    if (BFF?.BFF_idUser === idElseUser && BFF.BFF_unread > 0) {
      dispatch({ type: 'UPDATE_MSG_BFF', value: 0 });
    }
  }, [idElseUser, inFront, newest, isCounted]);
}
