import type { TextStyle } from 'react-native';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Main } from '../../../shared/words/common';
import { Input } from '../../../shared/ui/Input';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { useTexts } from '../../../shared/words/texts';

interface AnswerFieldProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
  editable: boolean;
  onSend: () => void;
}

/** Where the answer is written: it grows with it. */
export function AnswerField({ label, value, onChange, editable, onSend }: AnswerFieldProps) {
  const { send } = useTexts(Main);
  return (
    <View style={styles.row}>
      <Input
        autoFocus
        multiline
        label={label}
        placeholderTextColor="rgba(255,255,255,.82)"
        value={value}
        onChangeText={onChange}
        editable={editable}
        style={styles.input}
      />
      <RoundButton
        icon="send"
        label={send}
        color="white"
        disabled={!value.trim()}
        onPress={() => {
          Keyboard.dismiss();
          onSend();
        }}
        style={styles.send}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: 50,
    marginTop: 12,
    paddingLeft: 16,
    paddingRight: 3,
    borderRadius: 25,
    backgroundColor: 'rgba(0,0,0,.25)',
  },
  input: {
    minHeight: 50,
    maxHeight: 150,
    paddingVertical: 14,
    lineHeight: 21,
    color: 'white',
    // The browser's way to grow with the text; elsewhere fields do so by themselves.
    fieldSizing: 'content',
  } as TextStyle,
  send: { marginBottom: 3 },
});
