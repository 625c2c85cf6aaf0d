import { StyleSheet } from 'react-native';
import { useUnsentText } from '../../../shared/media/unsent';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { Field } from '../../../shared/ui/Field';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { VuzidIrizo } from '../texts';

const atMost = 200;

export default function Legend({ theme, legend, onDone }: SheetProps<'modalLegendVuzidirizo'>) {
  const texts = useTexts(VuzidIrizo);
  const { confirm } = useTexts(Main);
  const { close } = useSheet();
  const [text, setText, forget] = useUnsentText(`legend ${theme}`, legend);

  function finish() {
    if (text.length > atMost) return;
    forget();
    close();
    onDone(text);
  }

  return (
    <SheetPanel title={texts.addLegend}>
      <Field
        autoFocus
        label={texts.yourLegend}
        atMost={atMost}
        value={text}
        onChangeText={setText}
        returnKeyType="done"
        onSubmitEditing={finish}
      />
      <Button full label={confirm} onPress={finish} style={styles.button} />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 12 } });
