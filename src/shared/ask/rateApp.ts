import { deviceFacts } from '../../platform/device';
import { openStorePage } from '../../platform/review';
import { isSignedIn } from '../net/session';
import { openSheet } from '../open/openSheet';
import { section, textsNow } from '../words/texts';
import { askBalance } from './deal';
import { trade } from './trade';
import type { Request } from './useRequest';
import { sendRequest } from './useRequest';

const Rating = section({ thanks: 'Merci pour ta note !' }, { thanks: 'Thanks for your rating!' });

/** So long the member sees the store before anything else happens. */
export const inStore = 1000;

/** Whoever rates the app in its store gets Doro for it; who doesn't want to isn't asked again. */
export function rateApp(wants: boolean): void {
  const gigsNB = wants ? 100 : 0;
  review(wants, (request) =>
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
  review(true, ({ fields, ...request }) => ({
    ...request,
    fields: { ...fields, from: 'userMenu' },
  }));

function review(wants: boolean, ask: (request: Request<unknown>) => Request<unknown>): void {
  if (wants) void openStorePage();
  setTimeout(() => {
    if (!isSignedIn()) return;
    const { platform } = deviceFacts();
    const fields = { review: Number(wants), platform };
    sendRequest(ask({ path: '/app/utils/reviewApp.php', fields, unread: true, silent: true }));
  }, inStore);
}
