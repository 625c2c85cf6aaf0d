import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { record, text } from '../../shared/net/shapes';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { actOn, kinds } from '../kinds';
import { openQuiz } from '../open';
import { Lists } from '../texts';

const length = 5;

/** A friend has told the member a code: it leads to their quiz. */
export default function Code({ kind: key }: SheetProps<'modalCodeQuizz'>) {
  const kind = kinds[key];
  const words = useTexts(Lists);
  const { open } = useTexts(Main);
  const { codeText, unfound } = useTexts(kind.texts);
  const { close } = useSheet();
  const [typed, setTyped] = useState('');
  const [trouble, setTrouble] = useState('');

  const [find, finding] = useRequest(() => ({
    ...actOn(kind, kind.act.code, { [kind.act.typed]: typed }),
    shape: record({ quizzID: text, blindtestID: text }),
    sheet: 'stays',
    onDone(found) {
      const id = found[kind.id];
      if (!Number(id)) return setTrouble(unfound);
      close();
      openQuiz(kind, id);
    },
  }));
  function submit() {
    if (typed.length === length) void find();
    else setTrouble(words.errorCode);
  }

  return (
    <SheetPanel title={words.enterCode} text={codeText}>
      <Field
        autoFocus
        icon="key-outline"
        label={words.enterCode}
        placeholder={words.codeExample}
        autoCapitalize="characters"
        autoCorrect={false}
        atMost={length}
        value={typed}
        error={trouble}
        editable={!finding}
        onChangeText={(next) => {
          // Copied from where it stands, it comes with its "#".
          setTyped(next.replace(/[#\s]/g, '').toUpperCase());
          setTrouble('');
        }}
        onSubmitEditing={submit}
      />
      <Button
        full
        label={open}
        busy={finding}
        disabled={typed.length !== length}
        onPress={submit}
        style={styles.button}
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 12 } });
