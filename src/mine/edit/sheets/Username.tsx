import { StyleSheet, View } from 'react-native';
import { writeTexts } from '../../../platform/storage';
import { PayButton } from '../../../shared/ask/PayButton';
import { useRequest } from '../../../shared/ask/useRequest';
import { useUnsentText } from '../../../shared/media/unsent';
import { session } from '../../../shared/net/session';
import { useSheet } from '../../../shared/open/openSheet';
import { takeName } from '../../../shared/people/takeName';
import { changeOwnRecord } from '../../../shared/state/ownRecord';
import { useStore } from '../../../shared/state/store';
import { Field } from '../../../shared/ui/Field';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { showToast } from '../../../shared/ui/Toast';
import { useTexts } from '../../../shared/words/texts';
import * as texts from '../texts';

const price = 250;

/** Another username, for a price. */
export default function Username() {
  const words = useTexts(texts.Username);
  const { busy } = useSheet();
  const current = useStore((state) => state.profileUpdate.userInfos.pseudo);
  const [pseudo, write, forget] = useUnsentText('username');
  const wanted = pseudo.trim();

  const [send] = useRequest(() =>
    takeName({
      pseudo: wanted,
      price,
      sheet: 'closesWhenDone',
      onDone() {
        forget();
        session.pseudoUserSession = wanted;
        void writeTexts({ userPseudo: wanted });
        changeOwnRecord({ pseudo: wanted });
        showToast(words.pseudoChanged);
      },
    }),
  );

  function submit() {
    if (wanted) void send();
    else showToast(words.changePseudoDesc);
  }

  return (
    <SheetPanel title={words.changePseudo} text={words.changePseudoDesc}>
      <Field
        autoFocus
        icon="at"
        label={words.newPseudo}
        placeholder={current}
        value={pseudo}
        editable={!busy}
        autoCapitalize="none"
        autoComplete="username-new"
        autoCorrect={false}
        returnKeyType="send"
        onChangeText={write}
        onSubmitEditing={submit}
      />
      <View style={styles.button}>
        <PayButton label={words.change} price={price} busy={busy} onPay={submit} />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ button: { gap: 10, marginTop: 12 } });
