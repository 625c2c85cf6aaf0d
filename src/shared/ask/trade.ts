import { isUnsure } from '../net/requests';
import { ask } from '../ui/Dialog';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { grouped } from '../words/counts';
import { languageNow, textsNow } from '../words/texts';
import type { Deal } from './deal';
import { balanceRise, strike } from './deal';
import { Trading } from './texts';
import type { Request } from './useRequest';

type Trade<Data> = Omit<Request<Data>, 'post' | 'arrival'> & Deal<Data>;

/**
 * Everything that costs or brings Doro: `useRequest(() => trade({ price: 700, path, fields }))`. The
 * balance falls at once on every screen, and comes back if nothing was bought. However often it is
 * touched, it is bought once; a lost answer is looked for; a price that has changed is asked about.
 * What is paid for otherwise, as with DidoRizire, goes here without a price: it happens once, too.
 */
export function trade<Data>(request: Trade<Data>): Request<Data> {
  const { price = 0, gain = 0, silent } = request;
  let isJoined = false;
  let isDeclined = false;
  let mayBeDone = false;

  async function agrees(newPrice: number): Promise<boolean> {
    const texts = textsNow(Trading);
    const price = `${grouped(newPrice, languageNow())} Doro`;
    const pressed = await ask({
      icon: 'star-four-points-circle',
      title: texts.priceChanged,
      text: `${texts.newPrice} ${price}.`,
      buttons: [`${texts.payNewPrice} ${price}`, textsNow(Main).cancel],
    });
    isDeclined = pressed !== 0;
    return !isDeclined;
  }

  return {
    ...request,
    isBlind: !request.arrival,
    async post(signal) {
      const { joined, answer } = strike(request, agrees, signal);
      isJoined = joined;
      const reply = await answer;
      mayBeDone = isUnsure(reply);
      // What the browser has sent twice may count twice.
      if (reply.outcome === 'done' && reply.isRepeated && !joined) {
        void tellIfCountedAgain((typeof gain === 'function' ? gain(reply.data) : gain) - price);
      }
      return reply;
    },
    onDone: (data) => !isJoined && request.onDone?.(data),
    onRefused: (...refusal) => request.onRefused?.(...refusal) || isDeclined,
    onFailed() {
      const isTold = request.onFailed?.() || silent;
      if (isTold || (!price && !mayBeDone)) return isTold;
      // Not every service knows a second try of the same: nobody is promised that it costs nothing.
      showToast(textsNow(Trading)[mayBeDone ? 'lookFirst' : 'nothingSpent'], 'long');
      return true;
    },
  };
}

/** Nobody can take it back from here, but the member is to know. `change`: what it does to the balance. */
async function tellIfCountedAgain(change: number): Promise<void> {
  const rise = await balanceRise();
  if (change !== 0 && rise / change >= 1) showToast(textsNow(Trading).paidTwice, 'long');
}
