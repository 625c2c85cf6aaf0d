import { StyleSheet, View } from 'react-native';
import { inRow } from '../../../shared/ui/inRow';
import type { IconName } from '../../../shared/ui/pictures/glyphs';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { legible } from '../../../shared/ui/legible';
import { useColors } from '../../../shared/ui/theme';

interface Choice {
  label: string;
  icon: IconName;
  chosen: boolean;
  onPress: () => void;
}

interface TwoChoicesProps {
  title: string;
  text: string;
  icon: IconName;
  /** The open one, in green, and the closed one, in orange. */
  choices: [Choice, Choice];
  busy: boolean;
}

/** A sheet with two buttons side by side; a touch takes effect at once. */
export function TwoChoices({ title, text, icon, choices, busy }: TwoChoicesProps) {
  const { backgroundColorModal } = useColors();
  return (
    <SheetPanel title={title} text={text} right={<Icon name={icon} size={25} color="quiet" />}>
      <View style={styles.choices}>
        {busy ? (
          <Spinner />
        ) : (
          choices.map(({ label, icon, chosen, onPress }, place) => {
            const color = legible(place === 0 ? green : orange);
            const ink = chosen ? 'white' : legible(color, backgroundColorModal);
            return (
              <Touchable
                key={label}
                role="radio"
                aria-checked={chosen}
                onPress={onPress}
                style={[
                  styles.choice,
                  { borderColor: color },
                  chosen && { backgroundColor: color },
                ]}
              >
                <Icon name={icon} size={21} color={ink} />
                <Text size="option" color={ink}>
                  {label}
                </Text>
              </Touchable>
            );
          })
        )}
      </View>
    </SheetPanel>
  );
}

const green = 'rgb(39, 168, 90)';
const orange = 'rgb(240, 112, 0)';

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: 12, height: 50, marginHorizontal: 5, marginVertical: 8 },
  choice: { flex: 1, ...inRow(8), justifyContent: 'center', borderWidth: 1, borderRadius: 15 },
});
