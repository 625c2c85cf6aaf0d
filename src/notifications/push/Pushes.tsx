import { useEffect } from 'react';
import { watchFront } from '../../platform/appState';
import { push } from '../../platform/push';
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
  return null;
}
