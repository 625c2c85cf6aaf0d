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
}

/** From its sheet, which then closes. */
export const buy = ({ fields, price, bought, onBought }: Purchase): Request<unknown> =>
  trade({
    path: '/app/economy/gigsActions.php',
    fields,
    price,
    sheet: 'closesWhenDone',
    onDone() {
      onBought();
      showToast(bought, 'long');
    },
    // Others may be for sale by now, or it is theirs already.
    onRefused: () => shopOutdated.send(),
    // What the member has left tells whether it was bought all the same.
    onFailed: () => shopOutdated.send(),
  });
