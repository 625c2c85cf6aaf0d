import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { inRow } from '../shared/ui/inRow';
import type { IconName } from '../shared/ui/pictures/glyphs';
import { Drawn } from '../shared/ui/Drawn';
import { Spinner } from '../shared/ui/Spinner';
import { Squeeze } from '../shared/ui/Squeeze';
import { Text } from '../shared/ui/Text';
import type { Kind } from './kinds';

interface QuizButtonProps {
  kind: Kind;
  label: string;
  onPress: () => void;
  icon?: IconName;
  /** Dark, with white words: the second of two. */
  dark?: boolean;
  busy?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A wide button on the coloured ground. */
export function QuizButton({
  kind: { look },
  label,
  onPress,
  icon,
  dark,
  busy,
  disabled,
  style,
}: QuizButtonProps) {
  const color = dark ? 'white' : look.accent;
  return (
    <Squeeze
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: dark ? look.plate : 'white' },
        disabled && styles.disabled,
        style,
      ]}
    >
      {busy ? (
        <Spinner size={20} color={color} style={styles.spinner} />
      ) : (
        icon && <Drawn icon={icon} size={21} color={color} />
      )}
      <Text size="button" center color={color} style={styles.label}>
        {label}
      </Text>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  button: {
    ...inRow(8),
    justifyContent: 'center',
    minHeight: 50,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 15,
  },
  label: { flexShrink: 1 },
  spinner: { margin: 0 },
  disabled: { opacity: 0.55 },
});
