import { trade } from '../../shared/ask/trade';
import type { Request } from '../../shared/ask/useRequest';
import type { Fields } from '../../shared/net/requests';
import { showToast } from '../../shared/ui/Toast';
import { shopOutdated } from './records';

interface Purchase {
  fields: Fields;
  price: number;
  /** Told once it is the member's. */
  bought: string;
  onBought: () => void;
  /** They have it already, from another device. */
  onOwned?: () => void;
}

/** What the service answers to who has it already. */
const owned = 3;

/** From its sheet, which then closes. */
export const buy = ({ fields, price, bought, onBought, onOwned }: Purchase): Request<unknown> =>
  trade({
    path: '/app/economy/gigsActions.php',
    fields,
    price,
    sheet: 'closesWhenDone',
    onDone() {
      onBought();
      showToast(bought, 'long');
    },
    onRefused(code) {
      if (code === owned) onOwned?.();
      // Others may be for sale by now.
      shopOutdated.send();
    },
  });
