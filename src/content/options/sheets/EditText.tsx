import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRequest } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { Main } from '../../../app/texts';
import { Button } from '../../../app/ui/Button';
import { Field } from '../../../app/ui/Field';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import type { OptionsSheets } from '../sheets';
import { Options } from '../texts';

export default function EditText({ title, text, save }: OptionsSheets['modalEditContent']) {
  const texts = useTexts(Options);
  const main = useTexts(Main);
  const { busy } = useSheet();
  const [typed, setTyped] = useState(text);
  const [send] = useRequest(() => ({ sheet: 'closesWhenDone', ...save(typed) }));

  return (
    <SheetPanel title={title}>
      <Field
        multiline
        autoFocus
        label={texts.enterSubject}
        value={typed}
        onChangeText={setTyped}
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
