import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { codeIn } from '../../../shared/basics/typed';
import { useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { Field } from '../../../shared/ui/Field';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import { Register } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

const codeLength = 8;

export default function AddReferral({ onCheck }: SheetProps<'modalAddReferRegister'>) {
  const texts = useTexts(Register);
  const { busy } = useSheet();
  const [code, setCode] = useState('');
  return (
    <SheetPanel title={texts.addRefer} text={texts.addReferDesc}>
      <View style={styles.form}>
        <Field
          label={texts.codePH}
          value={code}
          editable={!busy}
          autoFocus
          autoCapitalize="characters"
          autoCorrect={false}
          atMost={codeLength}
          onChangeText={(typed) => setCode(codeIn(typed))}
          onSubmitEditing={() => onCheck(code)}
        />
        <Button
          full
          label={texts.add}
          busy={busy}
          disabled={code.length !== codeLength}
          onPress={() => onCheck(code)}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ form: { gap: 12, paddingHorizontal: 5, paddingBottom: 4 } });
