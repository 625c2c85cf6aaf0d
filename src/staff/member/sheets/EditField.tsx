import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayFirst, orderedLike } from '../../../shared/basics/dateOrder';
import { phoneIn } from '../../../shared/basics/typed';
import { useRequest } from '../../../shared/ask/useRequest';
import { record, text, textOrNull } from '../../../shared/net/shapes';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { DateField } from '../../../shared/ui/DateField';
import { Button } from '../../../shared/ui/Button';
import { Face } from '../../../shared/ui/Face';
import { Field } from '../../../shared/ui/Field';
import { Text } from '../../../shared/ui/Text';
import { showToast } from '../../../shared/ui/Toast';
import { isBirthDate, notABirthDate } from '../../shared/birthDate';
import { Chips } from '../../shared/Choices';
import { tellDone } from '../../shared/DoneBar';
import { FormSheet } from '../../shared/FormSheet';
import type { Account } from '../records';
import { actOn, catchUp } from '../account';

const periods = [
  ['1 Mois', '+1 month'],
  ['3 Mois', '+3 months'],
  ['6 Mois', '+6 months'],
] as const;

const Answer = record({
  returnedValue: text,
  premiumExpiration: textOrNull,
  detectiveExpiration: textOrNull,
  VIPExpiration: textOrNull,
});

/** Changes or clears one thing of a member's account. */
export default function EditField({ field, ...about }: SheetProps<'modalAdminUserParams'>) {
  const { account, change } = about;
  const { type, key, none = '', choices, end, isSecret, isDate } = field;
  const now = key && account[key];
  const hasGrade = Boolean(end && now);
  const { busy } = useSheet();
  const known = typeof now === 'string' && now !== none ? now : '';
  const [value, setValue] = useState(isDate ? dayFirst(known) : known);
  const Typed = isDate ? DateField : Field;

  const toldOf = (next: string) => (now: Account) => {
    if (!key) return null;
    const stands = end
      ? now[key] === (next !== 'false')
      : String(now[key]).trim() === (next.trim() || none);
    return stands && { ...now, returnedValue: next };
  };
  const [send] = useRequest((next: string) =>
    actOn(about, {
      path: '/app/admin/users/userProfile.php',
      fields: { setProfileInfos: 1, idUser: account.id, type, value: next },
      shape: Answer,
      sheet: 'closesWhenDone',
      onDone(answer) {
        if (isSecret) tellDone('Mot de passe modifié et changé');
        else tellDone(`${type} ${next ? 'changé' : 'supprimé'}`);
        if (end && key) {
          change({ [key]: next !== 'false', [end]: answer[end] });
          // Whether it has taken the place of another one, only the service knows.
          void catchUp(about);
        } else if (key) change({ [key]: (key === 'nom' ? answer.returnedValue : next) || none });
      },
      told: toldOf(next),
    }),
  );

  function save() {
    if (!isDate) void send(isSecret ? value : key === 'phone' ? phoneIn(value) : value.trim());
    else if (value && !isBirthDate(value)) showToast(notABirthDate);
    else void send(orderedLike(known, value));
  }
  const clear = !field.isKept && (end ? hasGrade : value !== '') && (
    <Button
      small
      danger
      kind="quiet"
      label="Supprimer"
      disabled={busy}
      onPress={() => void send(end ? 'false' : '')}
    />
  );
  return (
    <FormSheet
      title={`${type} de ${account.pseudo}`}
      right={clear}
      button="Modifier"
      disabled={field.isReadOnly || hasGrade || (Boolean(end || field.isKept) && !value.trim())}
      onSend={save}
    >
      {field.isReadOnly ? (
        <Text size="heading" center>
          {value.toUpperCase()}
        </Text>
      ) : (
        !hasGrade && (
          <>
            {(choices ?? (end && periods)) && (
              <Chips<string>
                of={choices ?? periods}
                chosen={value}
                onChoose={(next) => setValue(next)}
              />
            )}
            {key === 'profile_img' && (
              <View style={styles.picture}>
                <Face picture={account.profile_img} size={95} />
              </View>
            )}
            {!choices && (
              <Typed
                autoFocus={!end}
                autoCorrect={false}
                label={end ? 'Manuel (ex: +1 week)' : type}
                secret={isSecret}
                value={value}
                editable={!busy}
                onChangeText={setValue}
              />
            )}
          </>
        )
      )}
    </FormSheet>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center' } });
