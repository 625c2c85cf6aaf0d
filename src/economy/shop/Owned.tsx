import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Doro } from './texts';

/** In the price's place: the member has it. */
export function Owned() {
  const { owned } = useTexts(Doro);
  return (
    <View style={styles.pill}>
      <Icon name="check-circle" size={18} color="white" />
      <Text size="username" weight="semi">
        {owned}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...inRow(5),
    minHeight: 32,
    paddingHorizontal: 8,
    borderRadius: 16,
    backgroundColor: 'rgba(0,0,0,.45)',
  },
});
