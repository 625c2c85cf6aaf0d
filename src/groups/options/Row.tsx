import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';

interface RowProps {
  icon: IconName;
  label: string;
  /** How it stands. */
  value?: string;
  valueColor?: string;
  /** Without it there is nothing to set. */
  onPress?: () => void;
  /** In the place of the arrow. */
  right?: ReactNode;
  /** Before the arrow. */
  children?: ReactNode;
  /** Somebody waits for an answer. */
  waits?: boolean;
  danger?: boolean;
  role?: 'button' | 'switch';
  checked?: boolean;
}

/** One thing to set: an icon on its disc, its name and how it stands. */
export function Row({
  icon,
  label,
  value,
  valueColor,
  onPress,
  right,
  children,
  waits,
  danger,
  role = 'button',
  checked,
}: RowProps) {
  const colors = useColors();
  return (
    <TouchHighlight
      role={role}
      aria-checked={checked}
      disabled={!onPress}
      onPress={onPress}
      style={styles.row}
    >
      <View
        style={[styles.disc, { backgroundColor: danger ? 'rgba(214,28,60,.08)' : colors.tint }]}
      >
        <Icon name={icon} size={22} color={danger ? 'danger' : 'mainTextColor'} />
        {waits && (
          <View
            style={[
              styles.dot,
              { backgroundColor: colors.mainColor, borderColor: colors.backgroundColor },
            ]}
          />
        )}
      </View>
      <View style={styles.words}>
        <Text size="message" weight="semi" color={danger ? 'danger' : undefined}>
          {label}
        </Text>
        {value && (
          <Text
            size="username"
            weight={valueColor ? 'semi' : undefined}
            color="quiet"
            style={valueColor !== undefined && { color: valueColor }}
          >
            {value}
          </Text>
        )}
      </View>
      {children}
      {right ?? (onPress && !danger && <Icon name="chevron-right" color="quiet" />)}
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow(14), minHeight: 58, paddingVertical: 4, paddingHorizontal: 16 },
  disc: disc(40),
  dot: {
    position: 'absolute',
    top: -1,
    right: -1,
    width: 14,
    height: 14,
    borderWidth: 2,
    borderRadius: 7,
  },
  words: { flex: 1 },
});
