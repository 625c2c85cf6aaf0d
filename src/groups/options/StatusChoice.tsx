import { StyleSheet, View } from 'react-native';
import { Button } from '../../shared/ui/Button';
import { isDark, useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { GroupOptions } from '../texts';

interface StatusChoiceProps {
  /** Members ask before they join. */
  isClosed: boolean;
  onChoose: (isClosed: boolean) => void;
  /** The choice is on its way. */
  busy?: boolean;
}

/** Who may come into a group: everybody, or whom somebody lets in. */
export function StatusChoice({ isClosed, onChoose, busy = false }: StatusChoiceProps) {
  const words = useTexts(GroupOptions);
  return (
    <View style={styles.row}>
      {[false, true].map((closed) => (
        <Button
          key={String(closed)}
          half
          full
          kind="second"
          color={closed === isClosed ? fills[closed ? 'closed' : 'open'] : undefined}
          icon={closed === isClosed ? 'check' : closed ? 'lock-outline' : 'earth'}
          label={closed ? words.onRequest : words.opened}
          busy={busy && closed !== isClosed}
          disabled={busy}
          onPress={() => onChoose(closed)}
        />
      ))}
    </View>
  );
}

const fills = { open: 'rgb(24,128,44)', closed: 'rgb(176,80,0)' };

/** Of a status where it stands as a word. */
export function useStatusColors() {
  const colors = useColors();
  return {
    open: colors.online,
    closed: isDark(colors) ? 'rgb(255,170,90)' : fills.closed,
    on: isDark(colors) ? undefined : colors.mainTextColor,
  };
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 5 },
});
