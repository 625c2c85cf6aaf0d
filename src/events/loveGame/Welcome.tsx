import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest } from '../../shared/ask/useRequest';
import { useSteps } from '../../shared/basics/useSteps';
import { Button } from '../../shared/ui/Button';
import { Moving } from '../../shared/ui/Moving';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { act, pink } from './records';
import * as texts from './texts';

/** The heart beats once, then the words come in, then the way in. */
const moments = [50, 450, 750, 1050];

interface WelcomeProps {
  /** Why the member can't join. */
  reason?: string;
  onJoined: () => void;
}

/** For who doesn't take part yet. */
export function Welcome({ reason, onJoined }: WelcomeProps) {
  const words = useTexts(texts.RazareroHome);
  const { participe } = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const step = useSteps(moments);
  function joined() {
    showToast(words.registered, 'long');
    onJoined();
  }
  const [join, running] = useRequest(() => ({
    path: act,
    fields: { action: 'participate' },
    onDone: joined,
    onRefused(code) {
      const hadJoined = code === 250;
      if (hadJoined) joined();
      return hadJoined;
    },
  }));
  return (
    <View style={[styles.page, { paddingBottom: bottom + 24 }]}>
      <View style={styles.middle}>
        <Moving over={400} pace="springy" style={{ transform: [{ scale: step === 1 ? 1.45 : 1 }] }}>
          <Picture name="razaRero" size={110} />
        </Moving>
        <Moving over={300} style={[styles.words, step < 3 && styles.unseen]}>
          <Text size="screen">Love Game</Text>
          <Text size="message" center color="quiet">
            {words.razaReroDesc}
          </Text>
        </Moving>
      </View>
      <Moving over={300} style={step < 4 && styles.unseen}>
        <Button
          full
          color={pink}
          label={participe}
          busy={running}
          onPress={() => (reason ? showToast(reason, 'long') : void join())}
        />
      </Moving>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 24 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 36 },
  words: { alignItems: 'center', gap: 12 },
  unseen: { opacity: 0 },
});
