import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { balanceIn } from '../../shared/state/balance';
import { useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useNarrow } from '../../shared/ui/useNarrow';
import { grouped } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Doro } from './texts';

/** The balance, and the two ways to raise it. */
export function Purse({ mayBid }: { mayBid: boolean }) {
  const texts = useTexts(Doro);
  const language = useLanguage();
  const navigation = useNavigation();
  const gigs = useStore(balanceIn);
  const balance = grouped(gigs, language);
  const isNarrow = useNarrow();

  return (
    <View style={styles.row}>
      <Picture name="gigs" size={isNarrow ? 40 : 56} />
      <View style={styles.balance} accessible accessibilityLabel={`${balance} Doro`}>
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          weight="bold"
          style={[styles.number, (isNarrow || gigs >= 1_000_000) && styles.long]}
        >
          {balance}
        </Text>
        <Text size="counter" color="quiet">
          Doro
        </Text>
      </View>
      <Button
        label={texts.bet.toUpperCase()}
        color="rgb(46, 127, 188)"
        onPress={() => navigation.navigate('GigsBet')}
        style={[styles.bid, !mayBid && styles.done]}
      />
      <Squeeze
        accessibilityLabel={texts.bonus}
        onPress={() => navigation.navigate('GigsBuy', {})}
        style={styles.bonus}
      >
        <Picture name="gift" size={30} />
      </Squeeze>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow(10), minHeight: 72, marginTop: 4, paddingHorizontal: 16 },
  balance: { flex: 1 },
  number: { fontSize: 34, lineHeight: 38 },
  long: { fontSize: 24, lineHeight: 32 },
  bid: { paddingHorizontal: 14, borderRadius: 15 },
  done: { opacity: 0.6 },
  bonus: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'white',
  },
});
