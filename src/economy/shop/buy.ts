import { trade } from '../../shared/ask/trade';
import type { Arrival, Fields } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { numberOrNull, record } from '../../shared/net/shapes';
import { ownProfile } from '../../shared/people/ownProfile';
import { changeOwnRecord } from '../../shared/state/ownRecord';
import { UserLook } from '../../shared/state/records';
import { showToast } from '../../shared/ui/Toast';
import { shopOutdated } from './records';

interface Purchase {
  fields: Fields;
  price: number;
  /** Told once it is the member's. */
  bought: string;
  /** As others see the member from then on. */
  worn?: Worn;
  onBought: () => void;
}

/** What an outline has cost is told: the price on its sheet is only what its rarity usually costs. */
const Paid = record({ outlineColorPrice: numberOrNull });

const kinds = ['badge', 'hat', 'profile_outline_color'] as const;
type Worn = Partial<Pick<UserLook, (typeof kinds)[number]>>;

/** What is bought is worn at once. Where it isn't seen on the member, nobody can tell. */
const seenOnMember = (worn: Worn): Arrival<Read<typeof Paid>> => ({
  look: ownProfile((value) => {
    const now = UserLook(value);
    const isWorn = kinds.every((kind) => worn[kind] === undefined || worn[kind] === now?.[kind]);
    return isWorn ? { outlineColorPrice: null } : undefined;
  }),
});

/** From its sheet, which then closes. */
export const buy = ({ fields, price, bought, worn, onBought }: Purchase) =>
  trade({
    path: '/app/economy/gigsActions.php',
    fields,
    price,
    shape: Paid,
    gain: ({ outlineColorPrice: paid }) => price - (paid ?? price),
    arrival: worn && seenOnMember(worn),
    sheet: 'closesWhenDone',
    onDone() {
      if (worn) changeOwnRecord(worn);
      onBought();
      showToast(bought, 'long');
    },
    // Others may be for sale by now, or it is theirs already.
    onRefused: () => shopOutdated.send(),
    // What the member has left tells whether it was bought all the same.
    onFailed: () => shopOutdated.send(),
  });
