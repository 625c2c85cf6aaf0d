import type { Request } from '../ask/useRequest';
import type { Fields } from '../net/requests';
import { seenIn } from '../net/requests';
import { number, record, there } from '../net/shapes';
import { signOut } from '../state/account';
import { showToast } from '../ui/Toast';

const Session = record({ statusCode: there(number) });

/** For good. `told`: what the member reads then. */
export const deleteOwnAccount = (told: string, fields?: Fields): Request<unknown> => ({
  path: '/app/auth/deleteAccount.php',
  fields,
  // The session is over as soon as there is no account.
  arrival: seenIn(
    { path: '/app/mainInfos.php', bare: 'always', shape: Session },
    ({ statusCode }) => statusCode === 0,
  ),
  toast: 'long',
  onDone() {
    showToast(told, 'long');
    void signOut();
  },
});
