import { Suspense } from 'react';
import { appStatus } from '../shared/state/appStatus';
import { added } from '../shared/open/added';
import { lazyScreen } from '../shared/open/later';
import { Loading } from './Loading';
import { Lost } from '../shared/stack/Lost';
import { Opened } from '../shared/stack/Opened';
import { Opening } from './Opening';
import { signedIn, signedInAsStaff } from './signedIn';
import { PageLanguage } from '../shared/stack/PageLanguage';
import { Boundary } from '../shared/stack/ScreenFrame';
import { useStore } from '../shared/state/store';

const gates = Object.fromEntries(
  Object.entries({ ...added.gates, [appStatus.signedIn]: signedIn }).map(([status, load]) => [
    status,
    lazyScreen(load!),
  ]),
);

const StaffGate = lazyScreen(signedInAsStaff);

/** Shows what the state of the account allows: start-up, one gate alone, a visitor's screens or a member's. */
export function NavStack() {
  const status = useStore((state) => state.mainReducer.appStatus);
  const isStaff = useStore((state) => state.profileUpdate.userStatus > 0);
  if (status === appStatus.startingUp) return <Loading />;
  const Gate = status === appStatus.signedIn && isStaff ? StaffGate : gates[status];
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
