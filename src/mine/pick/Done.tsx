/*
 * Draws the round check button with its label from the common words; what a press does is left to
 * the screen passing onPress.
 */
import { RoundButton } from '../../shared/ui/RoundButton';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';

/** The choice is made: back to the profile. */
export function Done({ onPress }: { onPress: () => void }) {
  const { confirm } = useTexts(Main);
  return (
    <RoundButton
      icon="check-bold"
      label={confirm}
      ground="gradient"
      disc={30}
      size={17}
      onPress={onPress}
    />
  );
}
