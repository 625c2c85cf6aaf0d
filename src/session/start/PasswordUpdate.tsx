import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { deviceId } from '../../platform/device';
import { restart } from '../../platform/restart';
import { writeTexts } from '../../platform/storage';
import { session } from '../../shared/net/session';
import { record, text } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { Main } from '../../shared/words/common';
import { Field } from '../../shared/ui/Field';
import { useTexts } from '../../shared/words/texts';
import { knownByLogin } from '../../shared/people/login';
import { GateCard } from './GateCard';
import * as texts from './texts';

const Changed = record({ token: text });

/** The member has to choose another password. */
export default function PasswordUpdate() {
  const words = useTexts(texts.PasswordUpdate);
  const { edit } = useTexts(Main);
  const [password, setPassword] = useState('');
  const [confirm, setConfirm] = useState('');
  const second = useRef<TextInput>(null);
  const [send, busy] = useRequest((deviceID: string) => ({
    path: '/app/users/userParams.php',
    fields: { type: 'setPassword', newPassword: password, newPasswordConfirm: confirm },
    shape: Changed,
    arrival: knownByLogin(
      { username: session.pseudoUserSession, password, deviceID },
      ({ token }) => ({ token }),
    ),
    async onDone({ token }) {
      // The old session is over: the next start must find the new one. Where none is told, it goes on.
      if (token) await writeTexts({ userTokenAccount: token });
      await restart();
    },
  }));
  const ready = password.trim() !== '' && confirm.trim() !== '';
  const submit = () => {
    if (ready) void deviceId().then(send);
  };
  const field = {
    ground: 'loggedOut',
    secret: true,
    editable: !busy,
    autoComplete: 'new-password',
  } as const;

  return (
    <GateCard
      title={words.title}
      text={[words.desc1, words.desc2, words.desc3].join(' ')}
      notice={{ password: 1 }}
      action={{ label: edit, busy, disabled: !ready, onPress: submit }}
    >
      <Field
        {...field}
        label={words.newPassword}
        value={password}
        onChangeText={setPassword}
        submitBehavior="submit"
        returnKeyType="next"
        onSubmitEditing={() => second.current?.focus()}
      />
      <Field
        {...field}
        ref={second}
        label={words.confirmPassword}
        value={confirm}
        onChangeText={setConfirm}
        onSubmitEditing={submit}
      />
    </GateCard>
  );
}
