import { useState } from 'react';
import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { Field } from '../../../shared/ui/Field';
import { tellDone } from '../../shared/DoneBar';
import { FormSheet } from '../../shared/FormSheet';
import { once } from '../../shared/steps';

/** Sends a poll to everybody's phone. */
export default function PollOfTheDay({ idPoll, question }: SheetProps<'modalAdminSendPollDay'>) {
  const { busy } = useSheet();
  const [title, setTitle] = useState('Sondage du jour');
  const [desc, setDesc] = useState(question);
  const [send] = useRequest(() =>
    once({
      path: '/app/admin/social/notificationsActions.php',
      fields: { type: 'sendPollOfDay', idPoll, title, desc },
      sheet: 'closesWhenDone',
      onDone: () => tellDone('La notification du sondage du jour a bien été envoyée'),
    }),
  );
  return (
    <FormSheet
      title="Envoyer le sondage du jour"
      button="Envoyer"
      disabled={!title.trim() || !desc.trim()}
      onSend={() => void send()}
    >
      <Field multiline label="Titre" value={title} editable={!busy} onChangeText={setTitle} />
      <Field multiline label="Description" value={desc} editable={!busy} onChangeText={setDesc} />
    </FormSheet>
  );
}
