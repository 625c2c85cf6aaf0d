import { Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readText } from '../platform/storage';
import { fetchScreens, lazyScreens } from './lazyScreen';
import { Loading, gates, screens } from './routes';
import { Opened } from './Opened';
import { useStore } from './store/store';

const startingUp = 0;
/** The tabs tell by themselves when the first of them is there. */
const signedIn = 1;

const gateScreens = lazyScreens(gates);

/** Shows what the state of the account allows: start-up, one gate alone, a visitor's screens or a member's. */
export function NavStack() {
  const allowed = useStore((state) => state.mainReducer.appStatus);
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const go = () => setReady(true);
    fetchFirstScreens().then(go, go);
  }, []);
  // Shown a moment too early, it would first be a spinner, and React keeps those for a while.
  const status = allowed === signedIn && !isReady ? startingUp : allowed;
  if (status === startingUp) return <Loading />;
  const Gate = gateScreens[status];
  if (!Gate) return null;
  return (
    <Suspense fallback={<View style={styles.ground} />}>
      <Gate key={status} />
      {status !== signedIn && <Opened />}
    </Suspense>
  );
}

/** Who was signed in most likely still is: their first screen comes while the service is asked. */
async function fetchFirstScreens(): Promise<void> {
  if (await readText('idUser')) await fetchScreens(gates[signedIn], screens.Home);
}

const styles = StyleSheet.create({
  // The colour of the splash, so that nothing flashes between it and the first screen.
  ground: { flex: 1, backgroundColor: 'rgb(64,0,93)' },
});
