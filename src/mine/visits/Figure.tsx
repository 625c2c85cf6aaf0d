import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Drawable } from '../../shared/ui/Drawn';
import { Drawn } from '../../shared/ui/Drawn';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';

interface FigureProps {
  icon: Drawable;
  color: string;
  label: string;
  /** With its sign; without a number there is no bar either. */
  value?: string;
  /** Of the largest in the card, from 0 to 1. */
  share?: number;
  onPress?: () => void;
  /** In the place of the number. */
  children?: ReactNode;
}

/** A number with its bar, and the way to who is behind it. */
export function Figure({ icon, color, label, value, share = 0, onPress, children }: FigureProps) {
  const { tint } = useColors();
  return (
    <TouchHighlight
      accessibilityLabel={`${label} ${value ?? ''}`.trim()}
      onPress={onPress}
      style={styles.row}
    >
      <Drawn icon={icon} size={24} color={color} />
      <View style={styles.body}>
        <View style={styles.words}>
          <Text weight="medium" numberOfLines={2} style={styles.label}>
            {label}
          </Text>
          {value !== undefined && <Text weight="bold">{value}</Text>}
          {children}
        </View>
        {share > 0 && (
          <View style={[styles.track, { backgroundColor: tint }]}>
            <Motion
              motion="fill"
              style={[
                styles.bar,
                { width: `${Math.max(0.03, share) * 100}%`, backgroundColor: color },
              ]}
            />
          </View>
        )}
      </View>
      {onPress ? (
        <Icon name="chevron-right" size={22} color="quiet" />
      ) : (
        <View style={styles.noArrow} />
      )}
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow(12), minHeight: 50, paddingVertical: 5, paddingLeft: 14, paddingRight: 8 },
  body: { flex: 1, gap: 5 },
  words: inRow(8),
  label: { flex: 1 },
  track: { height: 5, borderRadius: 3, overflow: 'hidden' },
  bar: { height: 5, borderRadius: 3 },
  noArrow: { width: 22 },
});
