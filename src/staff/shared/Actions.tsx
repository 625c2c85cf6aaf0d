import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import type { Drawable } from '../../shared/ui/Drawn';
import { Drawn } from '../../shared/ui/Drawn';
import { inRow } from '../../shared/ui/inRow';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useNarrow } from '../../shared/ui/useNarrow';
import type { Tone } from './tones';
import { useTones } from './tones';

export interface Action {
  label: string;
  icon?: Drawable;
  tone: Tone;
  /** Its colour all over: the next touch decides, or hurts. One case a screen. */
  full?: boolean;
  onPress: () => void;
}

/** What is there only sometimes can be written as `condition && {...}`. */
export type Maybe<Item> = Item | false | null;

export const isThere = <Item,>(item: Maybe<Item>): item is Item => Boolean(item);

interface ActionRowProps {
  of: readonly Maybe<Action>[];
  style?: StyleProp<ViewStyle>;
}

/** Ways to decide a case, side by side. On small phones three of them have smaller words, on the smallest no icons. */
export function ActionRow({ of, style }: ActionRowProps) {
  const isNarrow = useNarrow();
  const isTight = useNarrow(385);
  const actions = of.filter(isThere);
  const areMany = actions.length > 2;
  if (!actions.length) return null;
  return (
    <View style={[styles.row, style]}>
      {actions.map(({ icon, ...action }) => (
        <ActionButton
          key={action.label}
          icon={isNarrow && areMany ? undefined : icon}
          small={isTight && areMany}
          {...action}
        />
      ))}
    </View>
  );
}

interface ActionButtonProps extends Action {
  small?: boolean;
}

/** One way to decide a case, beside the others. */
export function ActionButton({ label, icon, tone, full, small, onPress }: ActionButtonProps) {
  const look = useTones()[tone];
  const fill = tone === 'green' ? 'rgb(20,118,40)' : 'rgb(214,28,60)';
  const { ink, ground } = full ? { ink: 'white', ground: fill } : look;
  return (
    <Squeeze
      onPress={onPress}
      style={[styles.button, full && styles.full, { backgroundColor: ground }]}
    >
      {icon && <Drawn icon={icon} size={18} color={ink} />}
      <Text
        weight="bold"
        center
        maxFontSizeMultiplier={1.2}
        style={[styles.label, (small || !icon) && styles.small, { color: ink }]}
      >
        {label}
      </Text>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  button: {
    flex: 1,
    ...inRow(6),
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 4,
    borderRadius: 15,
  },
  full: { minHeight: 50 },
  label: { flexShrink: 1 },
  small: { fontSize: 13, lineHeight: 16 },
});
