import { StyleSheet } from 'react-native';
import { useSignal } from '../../shared/basics/signal';
import { useUnsentText } from '../../shared/media/unsent';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { useTexts } from '../../shared/words/texts';
import { longestWord, wordsOver } from './table';
import * as texts from './texts';

/** Asks for one word: an answer, or the name of a category. */
export default function OneText(params: SheetProps<'modalWordsCategoryBac'>) {
  const { place, title, placeholder, input, onDone } = params;
  const { validate } = useTexts(texts.Baccalaureat);
  const { close, leave } = useSheet();
  useSignal(wordsOver, leave);
  const [typed, type, forget] = useUnsentText(`bac ${place}`, input);

  function finish() {
    if (typed.length > longestWord) return;
    close();
    forget();
    onDone(typed.trim());
  }

  return (
    <SheetPanel title={title}>
      <Field
        autoFocus
        label={placeholder}
        value={typed}
        onChangeText={type}
        atMost={longestWord}
        returnKeyType="send"
        onSubmitEditing={finish}
        style={styles.field}
      />
      <Button
        full
        label={validate}
        color="rgb(164, 20, 70)"
        disabled={typed.length > longestWord}
        onPress={finish}
        style={styles.button}
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 8 },
  button: { marginTop: 12, marginBottom: 8 },
});
