import { useEffect } from 'react';
import { watchFront } from '../../platform/appState';
import { push } from '../../platform/push';
import { useSignal } from '../../shared/basics/signal';
import { postForm } from '../../shared/net/requests';
import { newsMissed } from '../../shared/state/signals';
import { countUnread } from '../../shared/state/unread';
import { waitingQuestions } from '../questions/useWaitingQuestions';
import { openPush } from './open';
import { receive } from './receive';

/** Takes in the pushes that arrive while the app is open, and opens those that are tapped. */
export default function Pushes() {
  useEffect(() => {
    let isInFront = true;
    const unwatch = [
      watchFront((front) => {
        isInFront = front;
      }),
      push.watchReceived((notification) => receive(notification, isInFront)),
      push.watchOpened(({ data }) => openPush(data)),
    ];
    return () => unwatch.forEach((stop) => stop());
  }, []);
  // What came while the app was away only the phone has shown, and another one may have read it.
  useSignal(newsMissed, () => {
    void countUnread();
    void postForm(waitingQuestions);
  });
  return null;
}
