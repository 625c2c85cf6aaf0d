import { StyleSheet } from 'react-native';
import { useRequest } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Field } from '../../../shared/ui/Field';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import { useUnsentText } from '../../../shared/media/unsent';
import { Options } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

export default function EditText({
  of,
  title,
  text,
  atMost = Infinity,
  mayGo,
  save,
}: SheetProps<'modalEditContent'>) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const { busy } = useSheet();
  const [typed, write, forget] = useUnsentText(`edit ${of}`, text);
  const [send] = useRequest(() => {
    const request = save(typed);
    return {
      sheet: 'closesWhenDone',
      ...request,
      onDone(data) {
        forget();
        request.onDone?.(data);
      },
    };
  });

  return (
    <SheetPanel title={title}>
      <Field
        multiline
        autoFocus
        label={texts.enterSubject}
        value={typed}
        atMost={atMost}
        onChangeText={write}
        editable={!busy}
        style={styles.field}
      />
      <Button
        full
        label={main.edit}
        busy={busy}
        disabled={(!mayGo && !typed.trim()) || typed.length > atMost}
        onPress={() => void send()}
        style={styles.button}
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 8 },
  button: { marginTop: 12, marginBottom: 8 },
});
