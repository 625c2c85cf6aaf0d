import { useEffect } from 'react';
import { watchFront } from '../../platform/appState';
import { deviceId } from '../../platform/device';
import { postForm } from '../../shared/net/requests';
import { numberOrNull, record, text } from '../../shared/net/shapes';
import { signedOutElsewhere } from './startUp';

const every = 30_000;
const Standing = record({ statusCode: numberOrNull, error: text });

/**
 * Whoever is signed out elsewhere needn't wait before the app, where nothing else would tell them.
 * Sending may end the session itself.
 */
export function useSignedOut(isSending = false): void {
  useEffect(() => {
    if (isSending) return;
    let isWanted = true;
    const look = async () => {
      const form = { path: '/app/mainInfos.php', fields: { deviceID: await deviceId() } };
      const reply = await postForm({ ...form, shape: Standing, bare: 'always' });
      const isOut = reply.outcome === 'done' && reply.data.statusCode === 0;
      if (isOut && isWanted) void signedOutElsewhere(reply.data.error);
    };
    const timer = setInterval(() => void look(), every);
    const unwatch = watchFront((front) => void (front && look()));
    return () => {
      isWanted = false;
      clearInterval(timer);
      unwatch();
    };
  }, [isSending]);
}
