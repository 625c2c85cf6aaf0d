import { deviceFacts } from '../../platform/device';
import { openStorePage } from '../../platform/store';
import { isSignedIn } from '../net/session';
import { openSheet } from '../open/openSheet';
import { showToast } from '../ui/Toast';
import { section, textsNow } from '../words/texts';
import { askBalance } from './deal';
import { trade } from './trade';
import type { Request } from './useRequest';
import { sendRequest } from './useRequest';

const Rating = section(
  { thanks: 'Merci pour ta note !', noStore: 'Impossible d’ouvrir le store pour l’instant' },
  { thanks: 'Thanks for your rating!', noStore: 'The store can’t be opened right now' },
);

/** So long the member sees the store before anything else happens. */
export const inStore = 1000;

/** Whoever rates the app in its store gets Doro for it; who doesn't want to isn't asked again. */
export function rateApp(wants: boolean): void {
  const gigsNB = wants ? 100 : 0;
  void review(wants, (request) =>
    trade({
      ...request,
      onDone() {
        if (!gigsNB) return;
        openSheet('modalGigsWon', { gigsNB, title: textsNow(Rating).thanks });
        void askBalance();
      },
    }),
  );
}

/** From the menu: what the service gives for it, it tells by itself. */
export const rateFromMenu = () =>
  void review(true, ({ fields, ...request }) => ({
    ...request,
    fields: { ...fields, from: 'userMenu' },
  }));

async function review(
  wants: boolean,
  ask: (request: Request<unknown>) => Request<unknown>,
): Promise<void> {
  if (wants && !(await openStorePage())) return showToast(textsNow(Rating).noStore);
  setTimeout(() => {
    if (!isSignedIn()) return;
    const { platform } = deviceFacts();
    const fields = { review: Number(wants), platform };
    sendRequest(ask({ path: '/app/utils/reviewApp.php', fields, unread: true, silent: true }));
  }, inStore);
}
