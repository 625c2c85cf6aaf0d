import { askBalance } from '../ask/deal';
import { trade } from '../ask/trade';
import type { Request } from '../ask/useRequest';
import { askPatiently } from '../net/requests';
import { record, text } from '../net/shapes';
import { getState } from '../state/store';
import { ownProfile } from './ownProfile';

interface NewName extends Pick<Request<unknown>, 'sheet' | 'onDone'> {
  pseudo: string;
  price: number;
  /** Vouches for a change that costs nothing. */
  forFree?: string;
}

/**
 * Another username. Once it is the member's own, the service says that it is taken: where an answer was
 * lost, their profile tells whether they bear it already.
 */
export function takeName({ pseudo, price, forFree, ...request }: NewName): Request<unknown> {
  const deal = trade({
    ...request,
    price,
    path: '/app/economy/gigsActions.php',
    fields: { action: 'setNewPseudo', newPseudo: pseudo, forFree },
  });
  return {
    ...deal,
    async post(signal) {
      const isNew = pseudo.trim() !== getState().profileUpdate.userInfos.pseudo.trim();
      const reply = await deal.post!(signal);
      if (reply.outcome === 'done' || !isNew || !(await bears(pseudo, signal))) return reply;
      // What it cost may have come back, when nobody knew whether it was bought.
      if (price) await askBalance();
      return { outcome: 'done', data: null };
    },
  };
}

async function bears(pseudo: string, signal?: AbortSignal): Promise<boolean> {
  const own = await askPatiently(ownProfile(record({ pseudo: text })), signal?.aborted);
  return own?.pseudo.trim() === pseudo.trim();
}
