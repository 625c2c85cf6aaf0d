import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import type { GameLook } from './GamePlace';

interface GameButtonProps {
  label: string;
  icon?: IconName;
  onPress: () => void;
  isBusy?: boolean;
  /** For the one main button of a page. */
  look?: GameLook;
  style?: StyleProp<ViewStyle>;
}

export function GameButton({ label, icon, onPress, isBusy, look, style }: GameButtonProps) {
  const ink = look?.ink ?? 'white';
  const fill = look?.strong ?? 'rgba(255,255,255,.2)';
  return (
    <Squeeze
      once
      onPress={onPress}
      disabled={isBusy}
      style={[styles.button, { backgroundColor: fill }, style]}
    >
      {isBusy ? (
        <Spinner color={ink} style={styles.spinner} />
      ) : (
        icon && <Icon name={icon} size={22} color={ink} />
      )}
      <Text size="heading" center style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1 },
  spinner: { margin: 0 },
  button: {
    ...inRow(10),
    justifyContent: 'center',
    minHeight: 54,
    paddingHorizontal: 16,
    borderRadius: 15,
  },
});
