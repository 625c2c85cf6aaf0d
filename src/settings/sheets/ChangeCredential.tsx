/*
 * Changes one credential at a time: e-mail and phone share one form, the password has its own with
 * three fields. Both send to the same path with the settings in `request`, and differ in the shape
 * of the reply and in how they find out whether a change has arrived. A new address goes back to
 * the opener through `onChanged`; a new password brings a new session instead, which replaces the
 * one in memory and the one in storage. While a request runs, `busy` from the sheet locks the
 * fields.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { phoneIn } from '../../shared/basics/typed';
import { useDeviceId } from '../../shared/basics/useDeviceId';
import { renewSession, session } from '../../shared/net/session';
import { percentEncoded } from '../../shared/net/requests';
import { orNull, record, text } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { useSheet } from '../../shared/open/openSheet';
import { askSettings } from '../../shared/people/ownSettings';
import { knownByLogin } from '../../shared/people/login';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { buzzNo } from '../../shared/ui/buzzes';
import { Field } from '../../shared/ui/Field';
import { Room } from '../../shared/ui/Room';
import { RoundButton } from '../../shared/ui/RoundButton';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { showToast } from '../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { writeTexts } from '../../platform/storage';
import { SettingsContent } from '../texts';
import type { SheetProps } from '../../shared/open/names';

type ChangeProps = SheetProps<'modalInfosAccountModify'>;

/** How the member signs in and is reached: one thing at a time. */
export default function ChangeCredential(props: ChangeProps) {
  // Two components rather than one with conditions, as each has hooks of its own.
  return props.credential === 'setPassword' ? <Password /> : <Address {...props} />;
}

const Changed = record({ returnedValue: text, returnedValueString: text });
/**
 * A member without a phone has null here.
 */
const Reached = {
  userEmail: text,
  userPhone: orNull(record({ space: text, string: text })),
};

/** Whether the member is reached there by now. */
const reachedBy = (type: 'email' | 'phone' | 'phoneDelete', typed: string) =>
  askSettings(Reached, ({ userEmail, userPhone }) => {
    // No phone is read as two empty texts. After a deletion, where `typed` is '', the comparison
    // below then matches and the change counts as made.
    const { space, string } = userPhone ?? { space: '', string: '' };
    const now = type === 'email' ? userEmail : string;
    // Capitals don't matter: "Ann@x" and "ann@x" are the same address. null means that the new
    // value isn't there.
    if (now.toLowerCase() !== typed.toLowerCase()) return null;
    return { returnedValue: type === 'email' ? userEmail : space, returnedValueString: string };
  });

const NewSession = record({ token: text });

/** What all changes have in common. */
const request = {
  path: '/app/users/userParams.php',
  files: {},
  sheet: 'closesWhenDone',
  onRefused: buzzNo,
  onFailed: buzzNo,
} as const;

function Address({ credential, value, onChanged }: ChangeProps) {
  const texts = useTexts(SettingsContent);
  const main = useTexts(Main);
  const { busy } = useSheet();
  const isPhone = credential === 'phone';
  const isFrench = useLanguage() === 'FR';
  // Ten characters for a phone in French, 20 in other languages, 60 for an e-mail. The room shown
  // below the field and `submit` use the same figure.
  const atMost = isPhone ? (isFrench ? 10 : 20) : 60;
  const [typed, setTyped] = useState(value);
  const title = isPhone ? texts.phone : texts.email;

  // The type is given at the call, since a phone form can send either 'phone' or 'phoneDelete'. A
  // deletion sends an empty value, whatever stands in the field.
  const [send] = useRequest((type: 'email' | 'phone' | 'phoneDelete') => ({
    ...request,
    shape: Changed,
    fields: { type, value: type === 'phoneDelete' ? '' : percentEncoded(typed), fromSettings: 1 },
    arrival: { look: reachedBy(type, type === 'phoneDelete' ? '' : typed) },
    // The reply and `reachedBy` have the same two fields, so this needn't know which of them
    // brought the news.
    onDone({ returnedValue: shown, returnedValueString: string }) {
      showToast(type === 'phoneDelete' ? texts.deleted : texts.effectued);
      // An e-mail has one form, a phone two: `space` for the first value returned and `string` for
      // the second.
      onChanged(type === 'email' ? { userEmail: shown } : { userPhone: { space: shown, string } });
    },
  }));
  function submit() {
    // An empty field does nothing here: a phone is deleted only by its own button, which shows
    // only if there was one to begin with.
    if (typed && typed.length <= atMost) void send(isPhone ? 'phone' : 'email');
  }

  return (
    <SheetPanel
      title={title}
      text={isPhone ? texts.infoPhone : texts.infoEmail}
      right={
        isPhone &&
        !busy &&
        value !== '' && (
          <Button
            small
            kind="quiet"
            danger
            label={main.delete}
            onPress={() => void send('phoneDelete')}
          />
        )
      }
    >
      <View style={styles.form}>
        <Field
          autoFocus
          label={title}
          value={typed}
          onChangeText={(text) => setTyped(isPhone ? phoneIn(text) : text.trim())}
          editable={!busy}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete={isPhone ? 'tel' : 'email'}
          keyboardType={isPhone ? 'number-pad' : 'email-address'}
          submitBehavior="submit"
          onSubmitEditing={submit}
          right={<Send ready={typed !== ''} onPress={submit} />}
        />
        <Room always text={typed} atMost={atMost} />
      </View>
    </SheetPanel>
  );
}

/**
 * The first two fields submit without giving up the focus, so each can hand it to the next; the
 * last one sends.
 */
function Password() {
  const texts = useTexts(SettingsContent);
  const { busy } = useSheet();
  const deviceID = useDeviceId();
  // One object for all three, so that checks can run over its values and `field` can reach each by
  // name.
  const [typed, setTyped] = useState({ oldPwd: '', newPwd: '', newPwdConfirm: '' });
  const second = useRef<TextInput>(null);
  const third = useRef<TextInput>(null);
  const { oldPwd, newPwd, newPwdConfirm } = typed;

  // Whether the change has arrived is asked by a login with the new password, and its token is
  // handed on in the shape of NewSession. So `onDone` gets a token either way.
  const [send] = useRequest(() => ({
    ...request,
    shape: NewSession,
    arrival: knownByLogin(
      { username: session.pseudoUserSession, password: newPwd, deviceID },
      ({ token }) => ({ token }),
    ),
    fields: {
      type: 'setPassword',
      value: percentEncoded(newPwdConfirm),
      fromSettings: 1,
      oldPassword: oldPwd,
      newPassword: newPwd,
      newPasswordConfirm: newPwdConfirm,
    },
    onDone({ token }) {
      showToast(texts.effectued);
      // The old session is over: what is asked from now on, and the next start, need the new one.
      if (!token) return;
      // First the session in memory, for the requests that follow, then storage, for the next
      // start. Without a token both stay as they are.
      renewSession(token);
      void writeTexts({ userTokenAccount: token });
    },
  }));

  async function submit() {
    // One empty field is enough to stop, before the session is marked as renewing.
    if (Object.values(typed).includes('')) return showToast(texts.fillFields);
    // The mark stands from before the request until it has ended. Without the `await` it would be
    // gone while the request was still under way.
    session.isRenewing = true;
    await send();
    session.isRenewing = false;
  }

  // The props that the three fields have in common. The names are also the keys of the labels in
  // `texts`, so they have to match there.
  const field = (name: keyof typeof typed) =>
    ({
      secret: true,
      label: texts[name],
      value: typed[name],
      // Builds on the latest state and not on the one drawn, so a change in one field can't undo
      // another made just before.
      onChangeText: (words: string) => setTyped((now) => ({ ...now, [name]: words })),
      editable: !busy,
      autoComplete: name === 'oldPwd' ? 'current-password' : 'new-password',
    }) as const;

  return (
    <SheetPanel title={texts.updatePassword}>
      <View style={styles.form}>
        <Field
          autoFocus
          {...field('oldPwd')}
          submitBehavior="submit"
          returnKeyType="next"
          onSubmitEditing={() => second.current?.focus()}
        />
        <Field
          ref={second}
          {...field('newPwd')}
          submitBehavior="submit"
          returnKeyType="next"
          onSubmitEditing={() => third.current?.focus()}
        />
        <Field
          ref={third}
          {...field('newPwdConfirm')}
          returnKeyType="done"
          onSubmitEditing={() => void submit()}
          right={
            <Send
              ready={Object.values(typed).every((words) => words.trim())}
              onPress={() => void submit()}
            />
          }
        />
      </View>
    </SheetPanel>
  );
}

/**
 * The round button at the end of both forms. While busy it isn't disabled as well, even if `ready`
 * is false, so it shows the one state and not both.
 */
function Send({ ready, onPress }: { ready: boolean; onPress: () => void }) {
  const { confirm } = useTexts(Main);
  const { busy } = useSheet();
  return (
    <RoundButton
      icon="check-bold"
      size={20}
      disc={34}
      ground="gradient"
      label={confirm}
      busy={busy}
      disabled={!ready && !busy}
      onPress={onPress}
      style={styles.send}
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: 10, paddingHorizontal: 5, paddingTop: 4, paddingBottom: 12 },
  send: { marginRight: -12 },
});
