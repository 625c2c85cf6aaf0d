import type { Request } from '../ask/useRequest';
import type { Fields } from '../net/requests';
import { changed, number, record, there } from '../net/shapes';
import { signOut } from '../state/account';
import { showToast } from '../ui/Toast';

/** The session is over as soon as there is no account: so it is known where the answer was lost. */
const isOver = changed(record({ statusCode: there(number) }), ({ statusCode }) =>
  statusCode === 0 ? true : null,
);

/** For good. `told`: what the member reads then. */
export const deleteOwnAccount = (told: string, fields?: Fields): Request<unknown> => ({
  path: '/app/auth/deleteAccount.php',
  fields,
  arrival: { look: { path: '/app/mainInfos.php', bare: 'always', shape: isOver } },
  toast: 'long',
  onDone() {
    showToast(told, 'long');
    void signOut();
  },
});
