import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { inRow } from './inRow';
import { Text } from './Text';
import { useColors } from './theme';

export interface DividerProps {
  /** A word in the middle of the line. */
  label?: string;
  /** On the bright pages of those who aren't signed in. */
  ground?: 'loggedOut';
  style?: StyleProp<ViewStyle>;
}

/** A thin line between two parts, where space alone doesn't part them. */
export function Divider({ label, ground, style }: DividerProps) {
  const colors = useColors();
  const line = [
    styles.line,
    { backgroundColor: ground ? 'rgba(255,255,255,.34)' : colors.borderColor },
  ];
  if (!label) return <View style={[line, style]} />;
  return (
    <View style={[styles.row, style]}>
      <View style={[line, styles.part]} />
      <Text size="counter" color="quiet" style={ground && styles.bright}>
        {label}
      </Text>
      <View style={[line, styles.part]} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 1 },
  row: inRow(14),
  part: { flex: 1 },
  bright: { color: 'white' },
});
