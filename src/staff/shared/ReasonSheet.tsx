import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useTones } from './tones';

/** A decision that may be explained to the member: what it means, and the words that go with it. */
export default function ReasonSheet({
  title,
  notice,
  tone,
  button,
  onSend,
}: SheetProps<'modalAdminRefuseUnban'>) {
  const { close } = useSheet();
  const [words, setWords] = useState('');
  const { ink } = useTones()[tone];
  return (
    <SheetPanel title={title}>
      <View style={styles.body}>
        <Text style={{ color: ink }}>{notice}</Text>
        <Field multiline label="Raison (optionnel)" value={words} onChangeText={setWords} />
        <Button
          full
          kind={tone === 'danger' ? 'danger' : 'main'}
          label={button}
          onPress={() => {
            close();
            onSend(words.trim() || '0');
          }}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ body: { gap: 12, padding: 5 } });
