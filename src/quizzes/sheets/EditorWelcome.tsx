import { StyleSheet } from 'react-native';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { tellPopupSeen } from '../../shared/stack/Modal';
import { Button } from '../../shared/ui/Button';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Steps } from '../../shared/ui/Steps';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { kinds } from '../kinds';
import { Edit } from '../texts';

/** How a quiz is made, for who makes their first. */
export default function EditorWelcome({ kind: key }: SheetProps<'modalWelcomeQuizz'>) {
  const kind = kinds[key];
  const { create, editorText, least } = useTexts(kind.texts);
  const { welcomeCode } = useTexts(Edit);
  const { letsGo } = useTexts(Main);
  const { close } = useSheet();
  return (
    <SheetPanel title={create} text={least}>
      <Steps
        steps={[
          { icon: kind.icon, label: editorText },
          { icon: 'key-outline', label: welcomeCode },
        ]}
      />
      <Button
        full
        label={letsGo}
        onPress={() => {
          void tellPopupSeen(kind.popup);
          close();
        }}
        style={styles.button}
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 20 } });
