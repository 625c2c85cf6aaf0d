/*
 * Shows a sample of the name's colour and opens the modal to pick another. The colour comes in as
 * a prop and the modal hands its choice straight to onChange, so the sample changes when the owner
 * passes the new colour back.
 */
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { pushScreen } from '../../shared/open/navigation';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { brandGradient } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

interface NameColorProps {
  /** null: the theme's own. */
  color: string | null;
  disabled: boolean;
  onChange: (color: string | null) => void;
}

/** In which colour the name is written. */
export function NameColor({ color, disabled, onChange }: NameColorProps) {
  const { nameColor } = useTexts(texts.ProfileEdit);
  // One colour is given twice to the gradient, which makes it flat; null falls back to
  // brandGradient.
  return (
    <Touchable
      accessibilityLabel={nameColor}
      disabled={disabled}
      onPress={() => pushScreen('ProfileEditModal', { type: 'nameColor', color, onPick: onChange })}
      style={styles.area}
    >
      <Gradient colors={color ? [color, color] : brandGradient} angle={135} style={styles.pill}>
        <Text size="button" style={styles.letters}>
          Aa
        </Text>
      </Gradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { minHeight: 44, justifyContent: 'center' },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 28,
    borderRadius: 14,
  },
  letters: { fontSize: 15, color: 'white' },
});
