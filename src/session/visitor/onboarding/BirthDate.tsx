/*
 * Asks for the birth date and sends it once it passes isDate. The draft lives here, while the date
 * that was sent goes up through onTold, so that it is filled in again after a step back.
 */
import { useState } from 'react';
import { DateField } from '../../../shared/ui/DateField';
import { showToast } from '../../../shared/ui/Toast';
import { useTexts } from '../../../shared/words/texts';
import { isDate } from '../../../shared/ui/isDate';
import { UserNew } from '../texts';
import { Page } from './Page';
import { useAnswer } from './useAnswer';

interface BirthDateProps {
  /** What the service has been told already: whoever goes back needn't tell it again. */
  told: string;
  onTold: (date: string) => void;
  onNext: () => void;
}

export function BirthDate({ told, onTold, onNext }: BirthDateProps) {
  const words = useTexts(UserNew);
  const [date, setDate] = useState(told);
  const [send, busy] = useAnswer('birthdate', () => {
    onTold(date);
    onNext();
  });
  // The keyboard can submit an empty field although the button is disabled. Without the test of
  // told, that empty date would equal an empty told and lead on with nothing sent.
  const submit = () => {
    if (told && date === told) onNext();
    else if (isDate(date)) void send(date);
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
