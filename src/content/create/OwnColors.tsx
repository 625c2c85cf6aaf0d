import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useNavigation } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { disc } from '../../shared/ui/disc';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { ContentCreate } from './texts';

interface OwnColorsProps {
  /** Id of the one in use; 0: none. */
  chosen: number;
  onChoose: (color: number) => void;
}

/** The colours that the member has bought for their texts, with the uses left. */
export function OwnColors({ chosen, onChoose }: OwnColorsProps) {
  const texts = useTexts(ContentCreate);
  const navigation = useNavigation();
  const colors = useStore((state) => state.homeReducers.userColorsContent);

  if (colors.length === 0) {
    return (
      <Touchable onPress={() => navigation.navigate('Doro')} style={styles.obtain}>
        <Text size="option" color="link">
          {texts.colorsObtain}
        </Text>
      </Touchable>
    );
  }
  return (
    <ScrollView
      horizontal
      role="radiogroup"
      aria-label={texts.colors}
      keyboardShouldPersistTaps="always"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.colors}
    >
      {/* There from the start, so that the colours stay under the finger. */}
      <RoundButton
        icon="close"
        label={texts.noColor}
        size={20}
        disabled={chosen === 0}
        onPress={() => onChoose(0)}
        style={styles.none}
      />
      {colors.map(({ color, value, number }, place) => (
        <Touchable
          key={color}
          role="radio"
          aria-checked={color === chosen}
          accessibilityLabel={`${texts.color} ${place + 1}, ${number} ${texts.left}`}
          onPress={() => onChoose(color)}
          style={[styles.color, { backgroundColor: value }]}
        >
          {color === chosen && <Icon name="check-bold" size={18} color="white" />}
          <View style={styles.number}>
            <Text size="badge" color={value}>
              {number}
            </Text>
          </View>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  obtain: { height: 52, paddingHorizontal: 16, justifyContent: 'center' },
  row: { flexGrow: 0, height: 52 },
  colors: { alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  none: { marginHorizontal: -8 },
  color: disc(40),
  number: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: '0px 1px 3px rgba(40,0,60,.25)',
  },
});
