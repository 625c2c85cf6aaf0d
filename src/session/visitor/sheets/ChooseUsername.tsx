import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { partName } from '../../../platform/partName';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSheet } from '../../../shared/open/openSheet';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Field } from '../../../shared/ui/Field';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { FormPage } from '../FormPage';
import { LegalLinks } from '../LegalLinks';
import { Register } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

/** All that is missing is a name. */
export default function ChooseUsername({
  pseudo: typed,
  onJoin,
}: SheetProps<'modalPseudoRegister'>) {
  const texts = useTexts(Register);
  const { cancel } = useTexts(Main);
  const { busy, close } = useSheet();
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [pseudo, setPseudo] = useState(typed);

  const back = (
    <RoundButton
      icon="arrow-left"
      label={cancel}
      color="white"
      disabled={busy}
      onPress={close}
      style={[styles.back, { top: top + 4 }]}
    />
  );
  return (
    <View role="dialog" aria-label={partName(texts.username)} style={[styles.sheet, { height }]}>
      <FormPage over={back}>
        <View style={styles.form}>
          <Text size="screen" center role="heading" color="white">
            {texts.username}
          </Text>
          <Text center color="white" style={styles.text}>
            {texts.choosePseudo}
          </Text>
          <Field
            ground="loggedOut"
            icon="account-outline"
            label={texts.username}
            value={pseudo}
            editable={!busy}
            autoFocus
            autoCapitalize="none"
            autoComplete="username"
            autoCorrect={false}
            onChangeText={setPseudo}
            onSubmitEditing={() => onJoin(pseudo)}
          />
          <LegalLinks />
          <Button
            full
            ground="loggedOut"
            label={texts.joinRozider}
            busy={busy}
            disabled={pseudo === ''}
            onPress={() => onJoin(pseudo)}
          />
        </View>
      </FormPage>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  back: { position: 'absolute', left: 4 },
  // From the top: the keyboard is there from the start.
  form: { flexGrow: 1, gap: 14 },
  text: { alignSelf: 'center', maxWidth: 280 },
});
