import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { emojiPacks } from '../../content/emojiPacks';
import { openSheet } from '../../shared/open/openSheet';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { packPrice } from '../wares';
import { Owned } from './Owned';
import { Section } from './Section';
import { Doro } from './texts';

interface PacksProps {
  /** Their numbers. */
  owned: readonly string[];
  onBought: (pack: number) => void;
}

/** Pairs of emojis for reactions to posts. Everybody has the first one. */
export function Packs({ owned, onBought }: PacksProps) {
  const texts = useTexts(Doro);
  return (
    <Section title={texts.emojis}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {emojiPacks.slice(1).map((emojis, place) => {
          const pack = place + 1;
          const isOwned = owned.includes(String(pack));
          return (
            <Squeeze
              key={pack}
              accessibilityLabel={`${emojis.join(' ')}, ${isOwned ? texts.owned : `${packPrice} Doro`}`}
              disabled={isOwned}
              onPress={() =>
                openSheet('modalShopBuyEmojis', { pack, onBought: () => onBought(pack) })
              }
              style={styles.tile}
            >
              <Text style={styles.emojis}>{emojis.join(' ')}</Text>
              {isOwned ? (
                <Owned />
              ) : (
                <View style={styles.price}>
                  <Text size="name">{packPrice}</Text>
                  <Picture name="gigs" size={16} />
                </View>
              )}
            </Squeeze>
          );
        })}
      </ScrollView>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, paddingHorizontal: 16 },
  tile: {
    width: 92,
    minHeight: 86,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: 15,
    backgroundColor: 'rgba(30,0,40,.3)',
  },
  emojis: { fontSize: 27, lineHeight: 38 },
  price: { ...inRow(5), minHeight: 32 },
});
