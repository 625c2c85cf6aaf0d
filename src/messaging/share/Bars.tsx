import { useUnsentText } from '../../shared/media/unsent';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest } from '../../shared/ask/useRequest';
import type { DataUser } from '../../shared/state/records';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { inRow } from '../../shared/ui/inRow';
import { RoundButton } from '../../shared/ui/RoundButton';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { Main } from '../../shared/words/common';
import type { Room, Shared } from './requests';
import { invite, share } from './requests';
import { ContentShare } from './texts';

interface BarProps {
  users: readonly DataUser[];
  onDone: () => void;
}

/** Some words to go along, and off it goes. */
export function ShareBar({ shared, users, onDone }: BarProps & { shared: Shared }) {
  const texts = useTexts(ContentShare);
  const main = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const [words, setWords, forget] = useUnsentText(`with ${shared.typeContent} ${shared.idContent}`);
  const [send, sending] = useRequest(() =>
    share(shared, users, words, () => {
      forget();
      onDone();
    }),
  );

  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 10) }]}>
      <Field
        label={texts.addMsg}
        value={words}
        onChangeText={setWords}
        editable={!sending}
        style={styles.field}
      />
      <RoundButton
        icon="send"
        label={main.send}
        ground="gradient"
        size={20}
        busy={sending}
        onPress={() => (users.length > 0 ? void send() : showToast(texts.selectUser))}
      />
    </View>
  );
}

export function InviteBar({ room, users, onDone }: BarProps & { room: Room }) {
  const { invit } = useTexts(ContentShare);
  const { bottom } = useSafeAreaInsets();
  const [send, sending] = useRequest(() => invite(room, users, onDone));
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 10) }]}>
      <Button
        full
        label={invit}
        disabled={users.length === 0}
        busy={sending}
        onPress={() => void send()}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...inRow(6), paddingTop: 8, paddingHorizontal: 12 },
  field: { flex: 1 },
});
