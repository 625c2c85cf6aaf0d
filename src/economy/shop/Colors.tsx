import { StyleSheet, View } from 'react-native';
import { useNow } from '../../shared/basics/useNow';
import { openSheet } from '../../shared/open/openSheet';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Orbs } from '../../shared/ui/Orbs';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { legible } from '../../shared/ui/legible';
import { useNarrow } from '../../shared/ui/useNarrow';
import { useTexts } from '../../shared/words/texts';
import { Price } from '../Price';
import { colorPrice, untilNextOffers } from '../wares';
import type { Shop } from './records';
import { Section } from './Section';
import { Doro } from './texts';

/** Three colours for contents, others each day. */
export function Colors({ shop }: { shop: Shop }) {
  const texts = useTexts(Doro);
  const isNarrow = useNarrow();
  const promotions = [shop.promoColor1, shop.promoColor2, shop.promoColor3];
  const left = untilNextOffers(new Date(useNow(20_000)));
  return (
    <Section
      title={texts.colorsOfDay}
      right={
        <View style={styles.left}>
          <Icon name="clock-outline" size={16} color="quiet" />
          <Text size="counter" weight="semi" color="quiet">
            {`${texts.changesIn} ${left}`}
          </Text>
        </View>
      }
    >
      <View style={styles.row}>
        {shop.gigsColorsDay.slice(0, 3).map(({ id, value }, place) => {
          const promotion = promotions[place] ?? 0;
          const { price, before } = colorPrice(place, promotion);
          return (
            <Squeeze
              key={id}
              accessibilityLabel={`${texts.buyColor} ${place + 1}, ${price} Doro`}
              onPress={() => openSheet('modalShopColors', { id, value, price })}
              style={[
                styles.tile,
                isNarrow && styles.narrowTile,
                { backgroundColor: legible(value) },
              ]}
            >
              <Orbs />
              <View style={styles.top}>
                {before === undefined ? (
                  <View />
                ) : (
                  <View style={styles.promotion}>
                    <Text
                      size="username"
                      weight="bold"
                      maxFontSizeMultiplier={1.2}
                      style={styles.percent}
                    >
                      {`−${promotion} %`}
                    </Text>
                  </View>
                )}
                <Text
                  size="heading"
                  maxFontSizeMultiplier={1}
                  style={[styles.letters, isNarrow && styles.narrow]}
                >
                  Aa
                </Text>
              </View>
              <View style={styles.bottom}>
                <Price price={price} style={styles.price} />
                {before !== undefined && (
                  <Text size="counter" style={styles.before}>
                    {before}
                  </Text>
                )}
              </View>
            </Squeeze>
          );
        })}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  left: inRow(5),
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  tile: {
    flex: 1,
    justifyContent: 'space-between',
    minHeight: 104,
    padding: 9,
    borderRadius: 15,
    overflow: 'hidden',
  },
  // So much room parts the letters from the promotion.
  narrowTile: { paddingHorizontal: 7 },
  top: {
    flexDirection: 'row',
    // On a narrow phone the letters stand below the promotion.
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  promotion: {
    justifyContent: 'center',
    minHeight: 22,
    paddingHorizontal: 5,
    borderRadius: 11,
    backgroundColor: 'white',
  },
  // Large enough to be read on the orb.
  letters: { fontSize: 24, lineHeight: 26 },
  narrow: { fontSize: 18 },
  percent: { color: 'rgb(200,0,90)' },
  bottom: {
    flexDirection: 'row',
    // On a narrow phone the old price stands above the new one.
    flexWrap: 'wrap-reverse',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 4,
  },
  price: { paddingHorizontal: 9 },
  before: { textDecorationLine: 'line-through' },
});
