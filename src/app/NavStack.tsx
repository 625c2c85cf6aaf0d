import { Suspense, useEffect, useState } from 'react';
import { readText } from '../platform/storage';
import { fetchScreens, lazyScreens } from './lazyScreen';
import { Loading, gates, screens } from './routes';
import { Opened } from './Opened';
import { Opening } from './Opening';
import { useStore } from './store/store';

const startingUp = 0;
/** The tabs tell by themselves when the first of them is there. */
const signedIn = 1;

const gateScreens = lazyScreens(gates);

/** Shows what the state of the account allows: start-up, one gate alone, a visitor's screens or a member's. */
export function NavStack() {
  const allowed = useStore((state) => state.mainReducer.appStatus);
  const [isReady, setReady] = useState(false);
  const isStarting = allowed === startingUp;
  useEffect(() => {
    if (!isStarting) return;
    const go = () => setReady(true);
    void readText('idUser').then((idUser) => {
      // Who was signed in most likely still is: the first screen comes while the service is asked.
      if (idUser) fetchScreens(gates[signedIn], screens.Home).then(go, go);
    });
  }, [isStarting]);
  // Shown a moment too early, it would first be a spinner, and React keeps those for a while.
  const status = allowed === signedIn && !isReady ? startingUp : allowed;
  if (status === startingUp) return <Loading />;
  const Gate = gateScreens[status];
  if (!Gate) return null;
  return (
    <Suspense fallback={<Opening />}>
      <Gate key={status} />
      {status !== signedIn && <Opened />}
    </Suspense>
  );
}
