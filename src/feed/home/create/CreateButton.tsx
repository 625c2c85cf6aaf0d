import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchSoon, useLater } from '../../../shared/open/later';
import { pushScreen } from '../../../shared/open/navigation';
import { useStore } from '../../../shared/state/store';
import { Main, Waiting } from '../../../shared/words/common';
import { counted } from '../../../shared/words/counts';
import { Badge } from '../../../shared/ui/Badge';
import { disc } from '../../../shared/ui/disc';
import { LateSpinner } from '../../../shared/ui/LateSpinner';
import { Motion } from '../../../shared/ui/Motion';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Squeeze } from '../../../shared/ui/Squeeze';
import { brandGradient } from '../../../shared/ui/theme';
import { showToast } from '../../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../../shared/words/texts';
import { Gradient } from '../../../platform/Gradient';
import { vibrateOnAndroid } from '../../../platform/haptics';
import { Home } from '../texts';
import type { CreateWindowProps } from './CreateWindow';

const load = () => import('./CreateWindow');

export const fetchCreateWindow = () => fetchSoon(load);

interface CreateButtonProps {
  open: boolean;
  onOpen: (open: boolean) => void;
}

/** Over the end of the feeds. It opens the window that tells what can be created; there it is the poll. */
export function CreateButton({ open, onOpen }: CreateButtonProps) {
  const { newContent } = useTexts(Home);
  const { poll } = useTexts(Main);
  const words = useTexts(Waiting);
  const language = useLanguage();
  const drafts = useStore((state) => state.contentsReducer.dataDrawContents.length);
  const isHalloween = useStore((state) => state.mainReducer.isHalloween);
  /** The window has unfolded: a hasty second touch doesn't choose yet. */
  const [unfolded, setUnfolded] = useState(false);
  const choosing = open && unfolded;

  const create = drafts ? `${newContent}, ${counted(drafts, words.drafts, language)}` : newContent;

  function close() {
    onOpen(false);
    setUnfolded(false);
  }

  function press() {
    if (choosing) {
      close();
      pushScreen('contentCreate', { typeContent: 'poll' });
    } else if (!open) {
      vibrateOnAndroid([0, 50, 100, 50]);
      onOpen(true);
    }
  }

  return (
    <>
      {open && <Window onClose={close} onUnfolded={() => setUnfolded(true)} />}
      <View style={styles.place}>
        {isHalloween && !open && (
          <Motion motion="pulse" style={styles.season}>
            <Picture name="halloween" size={64} />
          </Motion>
        )}
        <Squeeze
          accessibilityLabel={choosing ? poll : create}
          onPress={press}
          style={styles.button}
        >
          <Gradient colors={brandGradient} angle={135} style={styles.ground}>
            <Icon name={choosing ? 'poll' : 'plus'} size={choosing ? 25 : 30} color="white" />
            {!choosing && <Badge count={drafts} style={styles.drafts} />}
          </Gradient>
        </Squeeze>
      </View>
    </>
  );
}

/** Where its code can't be had, the button waits for the next touch. */
function Window(props: CreateWindowProps) {
  const { errorOccured } = useTexts(Main);
  const window = useLater(load, props, () => {
    showToast(errorOccured);
    props.onClose();
  });
  return window ?? <LateSpinner />;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 20, bottom: 25 },
  season: { position: 'absolute', bottom: 66, alignSelf: 'center', pointerEvents: 'none' },
  button: { borderRadius: 30, boxShadow: '0px 8px 20px rgba(140,0,110,.35)' },
  ground: disc(60),
  drafts: { position: 'absolute', right: 8, bottom: 8 },
});
