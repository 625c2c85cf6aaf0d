import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { useTexts } from '../../shared/words/texts';
import { TovreNoel } from './texts';

interface TreeProps {
  /** The numbers of those that the member has opened. */
  opened: readonly number[];
  /** None can be opened today. */
  isClosed: boolean;
  onPress: (gift: number, isOpened: boolean) => void;
}

const rows = [
  [1, 2, 3],
  [4, 5],
] as const;

/** Five gifts in front of the tree. */
export function Tree({ opened, isClosed, onPress }: TreeProps) {
  const texts = useTexts(TovreNoel);
  const { height } = useWindowDimensions();
  // All gifts are in sight on small phones, too.
  const share = height < 700 ? 0.7 : 1;
  return (
    <View style={[styles.tree, { height: 400 * share }]}>
      <Picture name="christmas/sapin" size={330 * share} style={styles.fir} />
      {rows.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((gift) => {
            const isOpened = opened.includes(gift);
            return (
              <Squeeze
                key={gift}
                accessibilityLabel={`${texts.gift} ${gift}${isOpened ? `, ${texts.opened}` : ''}`}
                disabled={isClosed}
                onPress={() => onPress(gift, isOpened)}
                style={isOpened && styles.opened}
              >
                <Picture name={`christmas/gift${gift}`} size={92 * share} />
              </Squeeze>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tree: { alignItems: 'center', justifyContent: 'flex-end', width: '100%' },
  fir: { position: 'absolute', top: 0 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: -8 },
  opened: { opacity: 0.5 },
});
