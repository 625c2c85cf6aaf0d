import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../../app/sheets/openSheet';
import { Button } from '../../../app/ui/Button';
import { Field } from '../../../app/ui/Field';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import type { VisitorSheets } from '../sheets';
import { Register } from '../texts';

const codeLength = 8;

export default function AddReferral({ onCheck }: VisitorSheets['modalAddReferRegister']) {
  const texts = useTexts(Register);
  const { busy } = useSheet();
  const [code, setCode] = useState('');
  return (
    <SheetPanel title={texts.addRefer} text={texts.addReferDesc}>
      <View style={styles.form}>
        <Field
          icon="gift-outline"
          label={texts.codePH}
          value={code}
          editable={!busy}
          autoFocus
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={codeLength}
          onChangeText={(typed) => setCode(typed.toUpperCase())}
          onSubmitEditing={() => onCheck(code)}
        />
        <Button
          full
          label={texts.add}
          busy={busy}
          disabled={code.length < codeLength}
          onPress={() => onCheck(code)}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ form: { gap: 12, paddingHorizontal: 5, paddingBottom: 4 } });
