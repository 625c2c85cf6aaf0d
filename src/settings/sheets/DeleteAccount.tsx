import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { useUnsentText } from '../../shared/media/unsent';
import { useSheet } from '../../shared/open/openSheet';
import { deleteOwnAccount } from '../../shared/people/deleteOwnAccount';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { OptionRow } from '../../shared/ui/OptionRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { SettingsContent } from '../texts';

/** The team reads them in French, whatever the member's language. */
const reasons = {
  reason1: "Lenteur de l'application",
  reason2: 'Plantages fréquents',
  reason3: 'Trop de pubs ou expériences intrusives',
  reason4: 'Interface utilisateur peu intuitive ou difficile à utiliser',
  reason5: 'Manque de fonctionnalités',
  reason6: 'Manque de support client',
  reason7: 'Manque de contenu intéressant',
};

/** For good: why, then a moment to think again. */
export default function DeleteAccount() {
  const [reason, setReason] = useState<string | null>(null);
  return reason === null ? <Reason onChoose={setReason} /> : <Confirm reason={reason} />;
}

function Reason({ onChoose }: { onChoose: (reason: string) => void }) {
  const texts = useTexts(SettingsContent);
  const { confirm } = useTexts(Main);
  const [typed, setTyped] = useUnsentText('reason to leave');
  const [isOther, setOther] = useState(false);

  function submit() {
    if (typed.length < 5) showToast(texts.minReason);
    else onChoose(typed);
  }

  return (
    <SheetPanel title={texts.delete} text={texts.deleteDesc}>
      {!isOther ? (
        <>
          {(Object.keys(reasons) as (keyof typeof reasons)[]).map((each) => (
            <OptionRow
              key={each}
              icon="radiobox-blank"
              label={texts[each]}
              onPress={() => onChoose(reasons[each])}
            />
          ))}
          <OptionRow icon="radiobox-blank" label={texts.reason8} onPress={() => setOther(true)} />
        </>
      ) : (
        <View style={styles.form}>
          <Field
            autoFocus
            multiline
            label={texts.otherDesc}
            value={typed}
            onChangeText={setTyped}
            submitBehavior="submit"
            returnKeyType="send"
            onSubmitEditing={submit}
          />
          <Button full kind="danger" label={confirm} onPress={submit} />
        </View>
      )}
    </SheetPanel>
  );
}

function Confirm({ reason }: { reason: string }) {
  const texts = useTexts(SettingsContent);
  const { cancel } = useTexts(Main);
  const { close } = useSheet();
  const left = useCountdown(5);
  const [send, busy] = useRequest(() => ({
    ...deleteOwnAccount(texts.deletedAccount, { reasonDelete: reason }),
    sheet: 'stays',
  }));

  return (
    <SheetPanel title={texts.confirmDelete} text={texts.confirmDeleteDesc}>
      <View style={styles.form}>
        <Button
          full
          kind="danger"
          label={left > 0 ? String(left) : texts.delete}
          accessibilityLabel={busy ? texts.removing : texts.delete}
          disabled={left > 0}
          busy={busy}
          onPress={() => void send()}
        />
        <Button full kind="quiet" label={cancel} disabled={busy} onPress={close} />
      </View>
    </SheetPanel>
  );
}

/** Seconds left. */
function useCountdown(from: number): number {
  const [left, setLeft] = useState(from);
  useEffect(() => {
    if (left === 0) return;
    const timer = setTimeout(setLeft, 1000, left - 1);
    return () => clearTimeout(timer);
  }, [left]);
  return left;
}

const styles = StyleSheet.create({
  form: { gap: 10, paddingHorizontal: 5, paddingTop: 4, paddingBottom: 8 },
});
