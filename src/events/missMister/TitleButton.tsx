import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { looks } from './looks';
import type { Category } from './records';

interface TitleButtonProps {
  category: Category;
  label: string;
  /** Below the label. */
  note?: string;
  busy?: boolean;
  accessibilityLabel?: string;
  onPress: () => void;
}

/** In the colour of Miss or Mister, with dark words on it. */
export function TitleButton({ category, label, note, busy, ...presses }: TitleButtonProps) {
  const { fill, ink } = looks[category];
  return (
    <Squeeze
      {...presses}
      aria-busy={busy}
      disabled={busy}
      style={[styles.button, { backgroundColor: fill }]}
    >
      {busy && <Spinner size={24} color={ink} style={styles.spinner} />}
      <View style={busy && styles.hidden}>
        <Text size="heading" center style={{ color: ink }}>
          {label}
        </Text>
        {note && (
          <Text size="username" weight="semi" center style={{ color: ink }}>
            {note}
          </Text>
        )}
      </View>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 54,
    marginTop: 10,
    paddingHorizontal: 16,
    borderRadius: 15,
  },
  spinner: { position: 'absolute' },
  hidden: { opacity: 0 },
});
