import { deviceFacts } from '../../platform/device';
import { openStorePage } from '../../platform/review';
import { isSignedIn } from '../net/session';
import { openSheet } from '../open/openSheet';
import { section, textsNow } from '../words/texts';
import { trade } from './trade';
import { sendRequest } from './useRequest';

const Rating = section({ thanks: 'Merci pour ta note !' }, { thanks: 'Thanks for your rating!' });

/** So long the member sees the store before anything else happens. */
export const inStore = 1000;

/** Whoever rates the app in its store gets Doro for it; who doesn't want to isn't asked again. */
export function rateApp(wants: boolean, from?: string): void {
  if (wants) void openStorePage();
  setTimeout(tell, inStore, wants, from);
}

function tell(wants: boolean, from?: string) {
  if (!isSignedIn()) return;
  const { platform } = deviceFacts();
  const gigsNB = wants ? 100 : 0;
  sendRequest(
    trade({
      path: '/app/utils/reviewApp.php',
      fields: { review: Number(wants), platform, from },
      gain: gigsNB,
      silent: true,
      onDone() {
        if (gigsNB) openSheet('modalGigsWon', { gigsNB, title: textsNow(Rating).thanks });
      },
    }),
  );
}
