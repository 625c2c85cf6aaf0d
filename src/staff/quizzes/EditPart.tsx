import { useState } from 'react';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { FormSheet } from '../shared/FormSheet';

/** Writes a question or one of its answers anew. */
export default function EditPart(props: SheetProps<'modalEditQuizReport'>) {
  const { title, save, setRight, isRight } = props;
  const { close } = useSheet();
  const [text, setText] = useState(props.text);
  const then = (act?: () => void) => () => {
    close();
    act?.();
  };
  return (
    <FormSheet
      title={`${title} :`}
      button="Modifier"
      disabled={!text.trim()}
      onSend={then(() => save(text.trim()))}
    >
      {(setRight ?? isRight) && (
        <Button
          kind="quiet"
          icon={isRight ? 'check' : undefined}
          label={isRight ? 'Bonne réponse' : 'Définir en bonne réponse'}
          disabled={isRight}
          onPress={then(setRight)}
        />
      )}
      <Field multiline label={title} value={text} onChangeText={setText} />
    </FormSheet>
  );
}
