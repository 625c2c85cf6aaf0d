import { useState } from 'react';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Field } from '../../shared/ui/Field';
import { FormSheet } from './FormSheet';

/** A decision that may be explained to the member: what it means, and the words that go with it. */
export default function ReasonSheet({ onSend, ...form }: SheetProps<'modalAdminRefuseUnban'>) {
  const { close } = useSheet();
  const [words, setWords] = useState('');
  return (
    <FormSheet
      {...form}
      onSend={() => {
        close();
        onSend(words.trim() || '0');
      }}
    >
      <Field multiline label="Raison (optionnel)" value={words} onChangeText={setWords} />
    </FormSheet>
  );
}
