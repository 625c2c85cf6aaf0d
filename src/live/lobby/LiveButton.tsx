import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';

interface LiveButtonProps {
  label: string;
  busy?: boolean;
  small?: boolean;
  onPress: () => void;
}

/** Starts something live, in the colours of the lives. */
export function LiveButton({ label, busy, small, onPress }: LiveButtonProps) {
  return (
    <Squeeze
      accessibilityLabel={label}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={small ? styles.small : styles.wide}
    >
      <Gradient colors={liveColors} angle={90} style={[StyleSheet.absoluteFill, styles.ground]} />
      {busy ? (
        <Spinner size={22} color="white" style={styles.spinner} />
      ) : (
        <Text size="button" style={styles.label}>
          {label}
        </Text>
      )}
    </Squeeze>
  );
}

export const liveColors = ['rgb(102, 0, 99)', 'rgb(221, 34, 46)'] as const;

const shape = { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } as const;
const styles = StyleSheet.create({
  small: { ...shape, height: 40, paddingHorizontal: 16, marginRight: 12, borderRadius: 20 },
  wide: { ...shape, alignSelf: 'stretch', height: 50, borderRadius: 15 },
  ground: { zIndex: -1 },
  label: { color: 'white' },
  spinner: { margin: 0 },
});
