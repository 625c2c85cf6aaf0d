import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../../app/sheets/openSheet';
import { Button } from '../../../app/ui/Button';
import { Field } from '../../../app/ui/Field';
import { Text } from '../../../app/ui/Text';
import { useTexts } from '../../../app/ui/texts';
import { Gradient } from '../../../platform/Gradient';
import { LegalLinks } from '../LegalLinks';
import type { VisitorSheets } from '../sheets';
import { Register } from '../texts';

/** All that is missing is a name. */
export default function ChooseUsername({
  pseudo: typed,
  onJoin,
}: VisitorSheets['modalPseudoRegister']) {
  const texts = useTexts(Register);
  const { busy } = useSheet();
  const [pseudo, setPseudo] = useState(typed);

  return (
    <Gradient colors={['rgb(64, 0, 93)', 'rgb(249, 0, 102)']} style={styles.panel}>
      <Text size="screen" center role="heading" style={styles.white}>
        {texts.username}
      </Text>
      <Text center style={styles.white}>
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
      {pseudo !== '' && (
        <View style={styles.join}>
          <LegalLinks />
          <Button
            full
            ground="loggedOut"
            label={texts.joinRozider}
            busy={busy}
            onPress={() => onJoin(pseudo)}
          />
        </View>
      )}
    </Gradient>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: '92%',
    maxWidth: 400,
    gap: 14,
    padding: 24,
    borderRadius: 20,
  },
  white: { color: 'white' },
  join: { gap: 14 },
});
