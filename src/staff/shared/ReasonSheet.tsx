import { useUnsentText } from '../../shared/media/unsent';
import { useRequest } from '../../shared/ask/useRequest';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Field } from '../../shared/ui/Field';
import { tellDone, whenDecided } from './DoneBar';
import { FormSheet } from './FormSheet';
import { once } from './steps';

/**
 * A decision that may be explained to the member: what it means, and the words that go with it. They
 * stay until the service has them.
 */
export default function ReasonSheet({
  decision,
  settle,
  ...form
}: SheetProps<'modalAdminRefuseUnban'>) {
  const { busy, close } = useSheet();
  const [words, setWords, forget] = useUnsentText(`reason ${JSON.stringify(decision('').fields)}`);
  const [send] = useRequest(() => {
    const { done, ...request } = decision(words.trim() || '0');
    return once({
      ...request,
      unread: true,
      toast: 'long',
      sheet: 'closesWhenDone',
      onDone() {
        forget();
        settle();
        tellDone(done);
      },
      onRefused: whenDecided(() => {
        settle();
        close();
      }),
    });
  });
  return (
    <FormSheet {...form} onSend={() => void send()}>
      <Field
        multiline
        label="Raison (optionnel)"
        value={words}
        editable={!busy}
        onChangeText={setWords}
      />
    </FormSheet>
  );
}
