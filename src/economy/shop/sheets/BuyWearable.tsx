import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { dispatch, useStore } from '../../../shared/state/store';
import { useTexts } from '../../../shared/words/texts';
import { WareCard } from '../../WareCard';
import { wearablePrice } from '../../wares';
import { buy } from '../buy';
import { Doro } from '../texts';
import { BuySheet } from './BuySheet';

const kinds = {
  badge: {
    title: 'buyBadge',
    text: 'buyBadgeDesc',
    bought: 'badgeBought',
    action: 'buyBadge',
    field: 'badgeID',
    owned: 'userBadges',
    add: 'ADD_BADGE_USER',
  },
  hat: {
    title: 'buyHat',
    text: 'buyHatDesc',
    bought: 'hatBought',
    action: 'buyHat',
    field: 'hatID',
    owned: 'userHats',
    add: 'ADD_HAT_USER',
  },
} as const;

/** The badge or the hat of the day, worn as soon as it is the member's. */
export default function BuyWearable({
  kind,
  ware,
}: SheetProps<'modalShopBadge'> | SheetProps<'modalShopHat'>) {
  const texts = useTexts(Doro);
  const { title, text, bought, action, field, owned, add } = kinds[kind];
  const isOwned = useStore(({ profileUpdate }) => profileUpdate[owned].includes(ware.id));
  const price = wearablePrice(ware.rarity);
  const [send] = useRequest(() =>
    buy({
      fields: { action, [field]: ware.id, type: 'gigs' },
      price,
      bought: texts[bought],
      worn: { [kind]: ware.id },
      onBought: () => dispatch({ type: add, value: ware.id }),
    }),
  );

  return (
    <BuySheet
      title={texts[title]}
      text={texts[text]}
      price={price}
      isOwned={isOwned}
      onBuy={() => void send()}
    >
      <WareCard kind={kind} ware={ware} />
    </BuySheet>
  );
}
