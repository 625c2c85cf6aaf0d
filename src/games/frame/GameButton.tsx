import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import type { GameLook } from './GamePlace';

interface GameButtonProps {
  label: string;
  icon?: IconName;
  onPress: () => void;
  /** For the one main button of a page. */
  look?: GameLook;
  style?: StyleProp<ViewStyle>;
}

export function GameButton({ label, icon, onPress, look, style }: GameButtonProps) {
  const ink = look?.ink ?? 'white';
  const fill = look?.strong ?? 'rgba(255,255,255,.2)';
  return (
    <Squeeze onPress={onPress} style={[styles.button, { backgroundColor: fill }, style]}>
      {icon && <Icon name={icon} size={22} color={ink} />}
      <Text size="heading" center style={{ color: ink }}>
        {label}
      </Text>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 54,
    paddingHorizontal: 16,
    borderRadius: 15,
  },
});
