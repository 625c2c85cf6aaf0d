/*
 * Edits one text in a sheet and sends it as the request that the opener builds with `correct`. An
 * answer also gets a button that sends the request from `setRight` instead. Both share one `send`,
 * so either closes the sheet when done.
 */
import { useState } from 'react';
import type { Request } from '../../shared/ask/useRequest';
import { useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { FormSheet } from '../shared/FormSheet';

/** Writes a question or one of its answers anew. What is typed stays until the service has it. */
export default function EditPart(props: SheetProps<'modalEditQuizReport'>) {
  const { title, correct, setRight, isRight } = props;
  const { busy } = useSheet();
  // `props.text` is only the starting value: a later change of the prop doesn't overwrite what is
  // typed.
  const [text, setText] = useState(props.text);
  // `sheet` comes after the spread, so it wins over one in the correction.
  const [send] = useRequest((correction: Request<unknown>) => ({
    ...correction,
    sheet: 'closesWhenDone',
  }));
  // Blank text can't be sent. A question has neither `setRight` nor `isRight` and shows no extra
  // button; the right answer shows it disabled.
  return (
    <FormSheet
      title={`${title} :`}
      button="Modifier"
      disabled={!text.trim()}
      onSend={() => void send(correct(text.trim()))}
    >
      {(setRight ?? isRight) && (
        <Button
          kind="quiet"
          icon={isRight ? 'check' : undefined}
          label={isRight ? 'Bonne réponse' : 'Définir en bonne réponse'}
          disabled={isRight || busy}
          onPress={() => setRight && void send(setRight())}
        />
      )}
      <Field multiline label={title} value={text} editable={!busy} onChangeText={setText} />
    </FormSheet>
  );
}
