import { Suspense } from 'react';
import { appStatus } from './appStatus';
import { lazyScreens } from './lazyScreen';
import { Loading } from './Loading';
import { Lost } from './Lost';
import { Opened } from './Opened';
import { Opening } from './Opening';
import { PageLanguage } from './PageLanguage';
import { gates } from './routes';
import { Boundary } from './ScreenFrame';
import { useStore } from './store/store';

const gateScreens = lazyScreens(gates);

/** Shows what the state of the account allows: start-up, one gate alone, a visitor's screens or a member's. */
export function NavStack() {
  const status = useStore((state) => state.mainReducer.appStatus);
  if (status === appStatus.startingUp) return <Loading />;
  const Gate = gateScreens[status];
  if (!Gate) return null;
  return (
    <Boundary key={status} failed={Lost}>
      <Suspense fallback={<Opening />}>
        <PageLanguage />
        <Gate />
        {/* The tabs tell by themselves when the first of them is there. */}
        {status !== appStatus.signedIn && <Opened />}
      </Suspense>
    </Boundary>
  );
}
