import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { useNavigation } from '../../../shared/open/navigation';
import { gradeIn } from '../../../shared/state/grades';
import { dispatch, getState, useStore } from '../../../shared/state/store';
import { Button } from '../../../shared/ui/Button';
import { Text } from '../../../shared/ui/Text';
import { outlineRarity, Rarity } from '../../../shared/words/rarities';
import { useTexts } from '../../../shared/words/texts';
import { Outlined } from '../../Outlined';
import { Price } from '../../Price';
import { ForVIP } from '../../texts';
import { outlinePrice } from '../../wares';
import { buy } from '../buy';
import { Doro } from '../texts';
import { BuySheet } from './BuySheet';

/** A ring for the member's picture, worn as soon as it is theirs. */
export default function BuyOutline({
  id,
  rarity,
  ofAnyDay = false,
  onBought,
}: SheetProps<'modalShopOutlineColor'>) {
  const texts = useTexts(Doro);
  const rarities = useTexts(Rarity);
  const forVIP = useTexts(ForVIP);
  const navigation = useNavigation();
  const isForVIP = useStore(gradeIn) !== 'vip' && ofAnyDay;
  const name = outlineRarity(rarity);
  const isOwned = useStore((state) => state.profileUpdate.userColorsOutline.includes(id));
  const [send] = useRequest(() =>
    buy({
      fields: { action: 'buyOutlineColor', colorID: id },
      price: outlinePrice(rarity),
      bought: texts.colorBought,
      worn: { profile_outline_color: id },
      onBought() {
        const { userColorsOutline: owned } = getState().profileUpdate;
        dispatch({ type: 'SET_USER_OUTLINE_COLORS', value: [...owned, id] });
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
      instead={
        isForVIP && (
          <>
            <Text center>{forVIP.outlines}</Text>
            <Button
              full
              label={forVIP.get}
              onPress={() => navigation.replace('Badges', { goTo: 'vip' })}
            />
          </>
        )
      }
    >
      <Outlined outline={id} size={100} />
      {name && <Text color="quiet">{rarities[name]}</Text>}
      {isForVIP && <Price price={outlinePrice(rarity)} />}
    </BuySheet>
  );
}
