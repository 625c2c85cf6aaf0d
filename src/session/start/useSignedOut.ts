import { useEffect, useEffectEvent } from 'react';
import { watchFront } from '../../platform/appState';
import { deviceId } from '../../platform/device';
import { postForm } from '../../shared/net/requests';
import { numberOrNull, record, text } from '../../shared/net/shapes';
import { signedOutElsewhere } from './startUp';

const every = 30_000;
const Standing = record({ statusCode: numberOrNull, error: text });

/**
 * Whoever is signed out elsewhere needn't wait before the app, where nothing else would tell them.
 * Sending may end the session itself. `onFine`: nothing keeps them from the app any more.
 */
export function useSignedOut(isSending = false, onFine?: () => void): void {
  const tellFine = useEffectEvent(() => onFine?.());
  useEffect(() => {
    if (isSending) return;
    let isWanted = true;
    const look = async () => {
      const form = { path: '/app/mainInfos.php', fields: { deviceID: await deviceId() } };
      const reply = await postForm({ ...form, shape: Standing, bare: 'always' });
      if (reply.outcome !== 'done' || !isWanted) return;
      if (reply.data.statusCode === 0) void signedOutElsewhere(reply.data.error);
      if (reply.data.statusCode === 1) tellFine();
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
