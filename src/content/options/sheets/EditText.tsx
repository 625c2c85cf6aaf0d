import { StyleSheet } from 'react-native';
import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { Button } from '../../../app/ui/Button';
import { Field } from '../../../app/ui/Field';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import { useUnsent } from '../../useUnsent';
import type { OptionsSheets } from '../sheets';
import { Options } from '../texts';

export default function EditText({ of, title, text, save }: OptionsSheets['modalEditContent']) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const { busy } = useSheet();
  const [typed, write, forget] = useUnsent(`edit ${of}`, text);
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
        onChangeText={write}
        editable={!busy}
        style={styles.field}
      />
      <Button
        full
        label={main.edit}
        busy={busy}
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
