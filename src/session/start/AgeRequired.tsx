import { useState } from 'react';
import { restart } from '../../platform/restart';
import { useRequest } from '../../shared/ask/useRequest';
import { repeatable } from '../../shared/net/requests';
import { DateField } from '../../shared/ui/DateField';
import { useTexts } from '../../shared/words/texts';
import { GateCard } from './GateCard';
import * as texts from './texts';

/** The account has no date of birth yet. */
export default function AgeRequired() {
  const { title, desc, validate, placeholder } = useTexts(texts.AgeRequired);
  const [birthdate, setBirthdate] = useState('');
  const [send, busy] = useRequest(() => ({
    ...repeatable({
      path: '/app/users/userParams.php',
      fields: { type: 'birthdate', value: birthdate },
    }),
    onDone: () => void restart(),
  }));
  const submit = () => {
    if (birthdate) void send();
  };

  return (
    <GateCard
      title={title}
      text={desc}
      notice={{ age: 1 }}
      action={{ label: validate, busy, disabled: !birthdate, onPress: submit }}
    >
      <DateField
        ground="loggedOut"
        label={placeholder}
        placeholder={placeholder}
        value={birthdate}
        editable={!busy}
        onChangeText={setBirthdate}
        onSubmitEditing={submit}
      />
    </GateCard>
  );
}
