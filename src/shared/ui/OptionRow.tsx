import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Drawable } from './Drawn';
import { Drawn } from './Drawn';
import { Icon } from './pictures/Icon';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { TouchHighlight } from './Touchable';
import type { ColorName } from './theme';
import { useColors } from './theme';

export interface OptionRowProps {
  icon?: Drawable;
  label: string;
  /** A second, quieter line. */
  description?: string;
  onPress: () => void;
  /** Red: it deletes, blocks or leaves. */
  danger?: boolean;
  /** A colour of its own for icon and label, by its name or as it is. */
  color?: ColorName | (string & {});
  /** For one choice among several. */
  checked?: boolean;
  busy?: boolean;
  disabled?: boolean;
  /** At the right end: a value, a count, an arrow. */
  right?: ReactNode;
  role?: 'button' | 'radio' | 'checkbox' | 'switch' | 'link';
}

/** One line of an option sheet or of a menu. */
export function OptionRow({
  icon,
  label,
  description,
  onPress,
  danger,
  color,
  checked,
  busy,
  disabled,
  right,
  role = checked === undefined ? 'button' : 'radio',
}: OptionRowProps) {
  const colors = useColors();
  const named: Partial<Record<string, string>> = colors;
  const ink = color ? (named[color] ?? color) : danger ? colors.danger : colors.secondTextColor;

  return (
    <TouchHighlight
      role={role}
      aria-checked={checked}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={onPress}
      style={[styles.row, disabled && styles.disabled]}
    >
      {icon && (
        <View style={styles.icon}>
          <Drawn icon={icon} size={24} color={ink} />
        </View>
      )}
      <View style={styles.words}>
        <Text size="option" style={{ color: ink }}>
          {label}
        </Text>
        {description && (
          <Text size="username" color="quiet">
            {description}
          </Text>
        )}
      </View>
      {busy && <Spinner size={20} style={styles.spinner} />}
      {right ?? (checked && <Icon name="check-circle" size={22} color="mainColor" />)}
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 55,
    paddingVertical: 8,
    paddingHorizontal: 5,
    borderRadius: 10,
  },
  icon: { minWidth: 25, alignItems: 'center' },
  words: { flex: 1 },
  spinner: { margin: 0 },
  disabled: { opacity: 0.4 },
});
