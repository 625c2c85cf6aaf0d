import { StyleSheet } from 'react-native';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Steps } from '../../shared/ui/Steps';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { kinds } from '../kinds';
import { Page } from '../texts';

/** How it goes, for who opens such a page for the first time. */
export default function Welcome({ kind: key }: SheetProps<'modalWelcomeQuizzShow'>) {
  const kind = kinds[key];
  const { welcome, welcomeText } = useTexts(kind.texts);
  const { ranksText, friendsText } = useTexts(Page);
  const { understand } = useTexts(Main);
  const { close } = useSheet();
  return (
    <SheetPanel title={welcome} text={welcomeText}>
      <Steps
        steps={[
          { icon: 'account-group', label: friendsText },
          { icon: 'podium-gold', label: ranksText },
        ]}
      />
      <Button full label={understand} onPress={close} style={styles.button} />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 20 } });
