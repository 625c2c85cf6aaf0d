import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyScreens } from './lazyScreen';
import { gates } from './routes';
import { Opened } from './Opened';
import { useStore } from './store/store';

const startingUp = 0;
/** The tabs tell by themselves when the first of them is there. */
const signedIn = 1;

const gateScreens = lazyScreens(gates);

/** Shows what the state of the account allows: start-up, one gate alone, a visitor's screens or a member's. */
export function NavStack() {
  const status = useStore((state) => state.mainReducer.appStatus);
  const Gate = gateScreens[status];
  if (!Gate) return null;
  return (
    <Suspense fallback={<View style={styles.ground} />}>
      <Gate key={status} />
      {status !== startingUp && status !== signedIn && <Opened />}
    </Suspense>
  );
}

const styles = StyleSheet.create({
  // The colour of the splash, so that nothing flashes between it and the first screen.
  ground: { flex: 1, backgroundColor: 'rgb(64,0,93)' },
});
