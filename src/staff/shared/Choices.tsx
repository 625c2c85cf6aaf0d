import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { Chip } from '../../shared/ui/Chip';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { useTones } from './tones';

interface ChipsProps<Value> {
  of: readonly (readonly [label: string, value: Value])[];
  chosen: Value;
  onChoose: (value: Value) => void;
  danger?: boolean;
}

/** One of a few short values, in a row that scrolls. */
export function Chips<Value>({ of, chosen, onChoose, danger }: ChipsProps<Value>) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.chips}
    >
      {of.map(([label, value]) => (
        <Chip
          key={label}
          label={label}
          chosen={value === chosen}
          color={danger ? 'rgb(214,28,60)' : undefined}
          onPress={() => onChoose(value)}
        />
      ))}
    </ScrollView>
  );
}

interface ReasonsProps {
  of: readonly string[];
  /** Without a choice to keep, a touch sends at once. */
  chosen?: string;
  disabled?: boolean;
  onPress: (reason: string) => void;
}

/** Why: one line each. */
export function Reasons({ of, chosen, disabled, onPress }: ReasonsProps) {
  const { danger, quiet, plain } = useTones();
  const sends = chosen === undefined;
  return (
    <View>
      {of.map((reason) => {
        const isChosen = reason === chosen;
        return (
          <TouchHighlight
            key={reason}
            role={sends ? 'button' : 'radio'}
            aria-checked={sends ? undefined : isChosen}
            disabled={disabled}
            onPress={() => onPress(reason)}
            style={[styles.reason, isChosen && { backgroundColor: danger.ground }]}
          >
            {!sends && (
              <Icon
                name={isChosen ? 'radiobox-marked' : 'radiobox-blank'}
                color={isChosen ? 'danger' : 'quiet'}
              />
            )}
            <Text
              weight={isChosen ? 'bold' : 'semi'}
              color={isChosen ? danger.ink : plain.ink}
              style={styles.words}
            >
              {reason}
            </Text>
            {sends && <Icon name="send-outline" size={18} style={{ color: quiet.ink }} />}
          </TouchHighlight>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { gap: 6 },
  reason: { ...inRow(12), minHeight: 44, paddingHorizontal: 6, borderRadius: 10 },
  words: { flex: 1 },
});
