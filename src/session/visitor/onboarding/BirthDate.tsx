import { useState } from 'react';
import { DateField } from '../../../shared/ui/DateField';
import { showToast } from '../../../shared/ui/Toast';
import { useTexts } from '../../../shared/words/texts';
import { isDate } from '../../../shared/ui/isDate';
import { UserNew } from '../texts';
import { Page } from './Page';
import { useAnswer } from './useAnswer';

export function BirthDate({ onNext }: { onNext: () => void }) {
  const words = useTexts(UserNew);
  const [date, setDate] = useState('');
  const [send, busy] = useAnswer('birthdate', onNext);
  const submit = () => {
    if (isDate(date)) void send(date);
    else showToast(words.validDate, 'long');
  };
  return (
    <Page
      title={words.birthDate}
      text={words.birthDateDesc}
      busy={busy}
      disabled={date === ''}
      onNext={submit}
    >
      <DateField
        ground="loggedOut"
        label={words.DDMMYYYY}
        value={date}
        editable={!busy}
        autoFocus
        onChangeText={setDate}
        onSubmitEditing={submit}
      />
    </Page>
  );
}
