import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { useUnsentText } from '../../shared/media/unsent';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { currentLive, tellRoom } from '../live';
import { StaffTools } from '../texts';

/** The staff ends a live; everybody in it reads why. */
export default function End() {
  const texts = useTexts(StaffTools);
  const { close } = useSheet();
  const [msg, setMsg, forget] = useUnsentText(`end of ${currentLive()?.roomID}`);
  return (
    <SheetPanel title={texts.endTitle}>
      <View style={styles.page}>
        <Field label={texts.reason} value={msg} multiline autoFocus onChangeText={setMsg} />
        <Button
          full
          kind="danger"
          label={texts.endTitle}
          onPress={() => {
            close();
            const idUser = settings.serviceAccountId;
            if (tellRoom('roomDeleted', { idUser, byHost: false, fromAdmin: true, msg })) {
              forget();
              showToast(texts.sent);
            }
          }}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ page: { gap: 14, padding: 5 } });
