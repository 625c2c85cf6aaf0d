import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { inRow } from '../shared/ui/inRow';
import { Picture } from '../shared/ui/pictures/Picture';
import { Text } from '../shared/ui/Text';
import { grouped } from '../shared/words/counts';
import { useLanguage } from '../shared/words/texts';

interface PriceProps {
  price: number;
  style?: StyleProp<ViewStyle>;
}

/** What something costs in Doro. */
export function Price({ price, style }: PriceProps) {
  const language = useLanguage();
  return (
    <View style={[styles.pill, style]}>
      <Text size="name" style={styles.number}>
        {grouped(price, language)}
      </Text>
      <Picture name="gigs" size={16} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...inRow(5),
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: 11,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  number: { color: 'rgb(88,0,93)' },
});
