import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { dispatch, useStore } from '../../../shared/state/store';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { buy } from '../buy';
import { Doro } from '../texts';
import { BuySheet } from './BuySheet';

/** A colour for the next content. */
export default function BuyColor({ id, value, price }: SheetProps<'modalShopColors'>) {
  const texts = useTexts(Doro);
  const uses = useStore(
    ({ homeReducers }) =>
      homeReducers.userColorsContent.find(({ color }) => color === Number(id))?.number ?? 0,
  );
  const [send] = useRequest(() =>
    buy({
      fields: { action: 'buyColor', colorID: id },
      price,
      bought: texts.colorPurchased,
      onBought: () =>
        dispatch({
          type: 'ADD_COLOR_USER_CONTENT',
          value: { id, color: Number(id), value, number: 1 },
        }),
    }),
  );

  return (
    <BuySheet
      title={texts.buyColor}
      text={texts.buyColorDesc}
      price={price}
      color={value}
      onBuy={() => void send()}
    >
      <View style={[styles.swatch, { backgroundColor: value }]}>
        <Text style={styles.sample}>Aa</Text>
      </View>
      {uses > 0 && <Text color="quiet">{`${texts.alreadyOwn} ${uses}`}</Text>}
    </BuySheet>
  );
}

const styles = StyleSheet.create({
  swatch: {
    alignSelf: 'stretch',
    height: 80,
    marginHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
  },
  sample: { fontSize: 30, lineHeight: 38, color: 'white' },
});
