import { useState } from 'react';
import { restart } from '../../platform/restart';
import { settings } from '../../platform/settings';
import { writeTexts } from '../../platform/storage';
import { useRequest } from '../../shared/ask/useRequest';
import { takeName } from '../../shared/people/takeName';
import { useStore } from '../../shared/state/store';
import { Field } from '../../shared/ui/Field';
import { useTexts } from '../../shared/words/texts';
import { GateCard } from './GateCard';
import * as texts from './texts';

/** The member has to choose another username; this once it costs nothing. */
export default function PseudoRequired() {
  const { title, desc, validate, newPseudo } = useTexts(texts.PseudoRequired);
  const current = useStore((state) => state.profileUpdate.userInfos.pseudo);
  const [typed, setTyped] = useState(current);
  // Phones add a blank to a name that they complete.
  const pseudo = typed.trim();
  const [send, busy] = useRequest(() =>
    takeName({
      pseudo,
      price: 0,
      forFree: settings.freeRenameKey,
      onDone: () => void writeTexts({ userPseudo: pseudo }).then(restart),
    }),
  );
  const submit = () => {
    if (pseudo) void send();
  };

  return (
    <GateCard
      title={title}
      text={`${current}, ${desc}`}
      notice={{ pseudo: 1 }}
      action={{ label: validate, busy, disabled: !pseudo, onPress: submit }}
    >
      <Field
        ground="loggedOut"
        icon="account-outline"
        label={newPseudo}
        value={typed}
        editable={!busy}
        autoCapitalize="none"
        autoComplete="username-new"
        autoCorrect={false}
        onChangeText={setTyped}
        onSubmitEditing={submit}
      />
    </GateCard>
  );
}
