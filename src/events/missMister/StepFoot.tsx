import { StyleSheet, View } from 'react-native';
import { Button } from '../../shared/ui/Button';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { MissMisterRegister } from './texts';

interface StepFootProps {
  disabled?: boolean;
  busy?: boolean;
  onBack: () => void;
  /** The last step has a button of its own. */
  onNext?: () => void;
}

/** To the step before, and the next one. */
export function StepFoot({ disabled, busy, onBack, onNext }: StepFootProps) {
  const { before } = useTexts(MissMisterRegister);
  const { next } = useTexts(Main);
  return (
    <View style={styles.foot}>
      <Button
        kind="quiet"
        ground="loggedOut"
        label={before}
        disabled={busy || (disabled && !onNext)}
        onPress={onBack}
      />
      {onNext && (
        <Button ground="loggedOut" label={next} busy={busy} disabled={disabled} onPress={onNext} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 8,
  },
});
