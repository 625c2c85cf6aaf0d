import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import type { Drawable } from './Drawn';
import { Drawn } from './Drawn';
import { inRow } from './inRow';
import { Squeeze } from './Squeeze';
import { Text } from './Text';
import { useColors } from './theme';
import { legible } from './legible';

export interface ChipProps {
  label: string;
  chosen?: boolean;
  onPress: () => void;
  icon?: Drawable;
  /** Its fill once chosen, where that isn't the app's magenta. */
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One of several choices that stand side by side. */
export function Chip({ label, chosen, onPress, icon, color, disabled, style }: ChipProps) {
  const colors = useColors();
  const ink = chosen ? 'white' : colors.secondTextColor;
  return (
    <Squeeze
      aria-pressed={Boolean(chosen)}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={[
        styles.chip,
        {
          backgroundColor: chosen ? legible(color ?? colors.mainColor) : colors.borderColor,
          boxShadow: chosen ? 'none' : colors.raisedShadow,
        },
        disabled && styles.disabled,
        style,
      ]}
    >
      {icon && <Drawn icon={icon} size={18} color={ink} />}
      <Text weight={chosen ? 'bold' : 'medium'} numberOfLines={1} color={ink} style={styles.label}>
        {label}
      </Text>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  chip: {
    ...inRow(6),
    alignSelf: 'flex-start',
    height: 36,
    maxWidth: 300,
    paddingHorizontal: 14,
    borderRadius: 18,
  },
  label: { flexShrink: 1 },
  disabled: { opacity: 0.4 },
});
