import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { changeOwnRecord } from '../../../shared/state/ownRecord';
import { dispatch, getState, useStore } from '../../../shared/state/store';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Outlined } from '../../Outlined';
import { Rarity } from '../../texts';
import { outlinePrice, outlineRarity } from '../../wares';
import { buy } from '../buy';
import { Doro } from '../texts';
import { BuySheet } from './BuySheet';

/** A ring for the member's picture, worn as soon as it is theirs. */
export default function BuyOutline({ id, rarity, onBought }: SheetProps<'modalShopOutlineColor'>) {
  const texts = useTexts(Doro);
  const rarities = useTexts(Rarity);
  const name = outlineRarity(rarity);
  const isOwned = useStore((state) => state.profileUpdate.userColorsOutline.includes(id));
  const [send] = useRequest(() =>
    buy({
      fields: { action: 'buyOutlineColor', colorID: id },
      price: outlinePrice(rarity),
      bought: texts.colorBought,
      onBought() {
        const { userColorsOutline: owned } = getState().profileUpdate;
        dispatch({ type: 'SET_USER_OUTLINE_COLORS', value: [...owned, id] });
        changeOwnRecord({ profile_outline_color: id });
        onBought?.();
      },
    }),
  );

  return (
    <BuySheet
      title={texts.buyOutlineColor}
      text={texts.buyOutlineColorDesc}
      price={outlinePrice(rarity)}
      isOwned={isOwned}
      onBuy={() => void send()}
    >
      <Outlined outline={id} size={100} />
      {name && <Text color="quiet">{rarities[name]}</Text>}
    </BuySheet>
  );
}
