import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../shared/open/openSheet';
import { Field } from '../../shared/ui/Field';
import { inRow } from '../../shared/ui/inRow';
import { RoundButton } from '../../shared/ui/RoundButton';
import { SheetPanel } from '../../shared/ui/SheetPanel';

export interface LineAsked {
  title: string;
  /** Of the field, where that isn't the title. */
  label?: string;
  /** What stands there now. */
  value?: string;
  isNumber?: boolean;
  onSend: (text: string) => unknown;
}

interface LineSheetProps extends LineAsked {
  /** Explains the title. */
  text?: string;
  right?: ReactNode;
  /** False where it is no sentence: a keyboard would make words of it. */
  autoCorrect?: boolean;
}

/** One value of the service, written over. It stays while its request runs. */
export function LineForm({
  title,
  label = title,
  value = '',
  isNumber,
  autoCorrect,
  onSend,
  ...head
}: LineSheetProps) {
  const { busy } = useSheet();
  const [line, setLine] = useState(value);
  return (
    <SheetPanel title={title} {...head}>
      <View style={styles.line}>
        <Field
          autoFocus
          label={label}
          value={line}
          autoCorrect={autoCorrect}
          inputMode={isNumber ? 'decimal' : 'text'}
          editable={!busy}
          onChangeText={setLine}
          onSubmitEditing={() => onSend(line)}
          style={styles.field}
        />
        <RoundButton
          icon="check"
          label="Confirmer"
          ground="gradient"
          busy={busy}
          onPress={() => onSend(line)}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  line: { ...inRow(8), padding: 5 },
  field: { flex: 1 },
});
