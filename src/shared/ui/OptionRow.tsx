import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { disc } from './disc';
import type { Drawable } from './Drawn';
import { Drawn } from './Drawn';
import { inRow } from './inRow';
import { Icon } from './pictures/Icon';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { TouchHighlight } from './Touchable';
import type { ColorName } from './theme';
import { useColors } from './theme';
import { legible } from './legible';

export interface OptionRowProps {
  icon?: Drawable;
  /** On a page rather than in a sheet: the icon stands on a disc. */
  disc?: boolean;
  label: string;
  /** A second, quieter line. */
  description?: ReactNode;
  /** Without it there is nothing to choose. */
  onPress?: () => void;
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
  disc,
  label,
  description,
  onPress,
  danger,
  color,
  checked,
  busy,
  disabled,
  right,
  role,
}: OptionRowProps) {
  const colors = useColors();
  const named: Partial<Record<string, string>> = colors;
  const own = color && (named[color] ?? legible(color, colors.backgroundColorModal));
  const ink = own ?? (danger ? colors.danger : colors.secondTextColor);
  const ground = danger ? 'rgba(214,28,60,.08)' : colors.tint;

  return (
    <TouchHighlight
      once
      role={role ?? (checked === undefined ? 'button' : 'radio')}
      aria-checked={checked}
      aria-busy={busy}
      disabled={disabled || busy || !onPress}
      onPress={onPress}
      style={[styles.row, disc && styles.wide, disabled && styles.disabled]}
    >
      {icon && (
        <View style={disc ? [styles.disc, { backgroundColor: ground }] : styles.icon}>
          <Drawn
            icon={icon}
            size={disc ? 22 : 24}
            color={disc && !danger ? colors.mainTextColor : ink}
          />
        </View>
      )}
      <View style={styles.words}>
        <Text size={disc ? 'message' : 'option'} weight="semi" color={ink}>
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
  row: { ...inRow(8), minHeight: 55, paddingVertical: 8, paddingHorizontal: 5, borderRadius: 10 },
  wide: { gap: 14, minHeight: 56, paddingVertical: 3, paddingHorizontal: 0 },
  icon: { minWidth: 25, alignItems: 'center' },
  disc: disc(40),
  words: { flex: 1 },
  spinner: { margin: 0 },
  disabled: { opacity: 0.4 },
});
