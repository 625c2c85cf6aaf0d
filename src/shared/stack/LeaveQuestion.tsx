import { StyleSheet, View } from 'react-native';
import { GameWords } from '../words/games';
import { Text } from '../ui/Text';
import { useColors } from '../ui/theme';
import { useTexts } from '../words/texts';
import { Touchable } from '../ui/Touchable';
import { useSheet } from '../open/openSheet';
import type { SheetProps } from '../open/names';

export function LeaveQuestion({ title, text, leave, stay, dark }: SheetProps<'modalLeavePrevent'>) {
  const texts = useTexts(GameWords);
  const colors = useColors();
  const { close } = useSheet();
  const ink = dark ? 'white' : colors.secondTextColor;
  const question = title ?? texts.leaveGame;

  function closeThen(act?: () => void) {
    close();
    act?.();
  }

  return (
    <View
      role="dialog"
      aria-label={question}
      style={[
        styles.panel,
        {
          backgroundColor: dark ? 'rgb(25,25,25)' : colors.backgroundColorModal,
          boxShadow: colors.dialogShadow,
        },
      ]}
    >
      <Text size="dialog" style={{ color: ink }}>
        {question}
      </Text>
      <Text style={[styles.text, { color: dark ? 'lightgrey' : colors.quiet }]}>{text}</Text>
      <View style={styles.buttons}>
        <Touchable style={styles.button} onPress={() => closeThen(leave)}>
          <Text size="button" style={{ color: dark ? darkDanger : colors.danger }}>
            {texts.leave}
          </Text>
        </Touchable>
        <Touchable style={styles.button} onPress={() => closeThen(stay?.onPress)}>
          <Text size="button" style={{ color: ink }}>
            {stay?.label ?? texts.cancel}
          </Text>
        </Touchable>
      </View>
    </View>
  );
}

const darkDanger = 'rgb(255,92,112)';

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: '90%',
    maxWidth: 326,
    borderRadius: 20,
    paddingTop: 24,
    paddingHorizontal: 20,
    paddingBottom: 8,
  },
  text: { marginTop: 8, lineHeight: 21 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 12, marginRight: -12 },
  button: { minHeight: 48, paddingHorizontal: 12, justifyContent: 'center' },
});
