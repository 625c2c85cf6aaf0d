import { StyleSheet } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { achievements } from '../achievements';
import { Doro } from './texts';

/** How many achievements the member has, and the way to them. */
export function Achieved({ count }: { count: number }) {
  const texts = useTexts(Doro);
  const navigation = useNavigation();
  return (
    <Touchable
      accessibilityLabel={`${texts.achievements} : ${count}/${achievements.length}`}
      hitSlop={4}
      onPress={() => navigation.navigate('Success')}
      style={styles.pill}
    >
      <Icon name="trophy" size={18} color="rgb(255, 216, 79)" />
      <Text size="name" color="white">{`${count}/${achievements.length}`}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...inRow(6),
    height: 36,
    marginRight: 12,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,.2)',
  },
});
