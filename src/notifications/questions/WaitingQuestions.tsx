import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { pushScreen } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { Motion } from '../../shared/ui/Motion';
import { Moving } from '../../shared/ui/Moving';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Touchable } from '../../shared/ui/Touchable';
import { useSteps } from '../../shared/basics/useSteps';
import { Notifications } from '../texts';

/** How many questions wait for an answer, below the list, of which it covers nothing. Fresh from the service, it tells more. */
export function WaitingQuestions({ opens }: { opens: boolean }) {
  const waiting = useStore((state) => state.notifications.questionsReceivedNB);
  const words = useTexts(Notifications);
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const step = useSteps(opens ? opening : closed);
  if (waiting <= 0) return null;

  return (
    <View style={[styles.place, { paddingBottom: bottom + 16 }]}>
      <Touchable
        accessibilityLabel={`${words.questionsPending} ${waiting}`}
        onPress={() => pushScreen('QuestionsReceived')}
      >
        <Moving over={500} pace="springy" style={[styles.pill, { width: step ? width / 1.3 : 45 }]}>
          <Gradient colors={['rgb(218,4,99)', 'rgb(64,0,93)']} angle={90} style={styles.ground} />
          <View style={styles.count}>
            <Motion motion="pulse" style={styles.disc} />
            <Text size="name" color="white">
              {waiting}
            </Text>
          </View>
          {step > 1 && (
            <Motion motion="fade" style={styles.words}>
              <Text size="name" numberOfLines={1} color="white">
                {words.questionsPending}
              </Text>
              <Text size="date" numberOfLines={1} style={styles.pale}>
                {words.questionsPendingAll}
              </Text>
            </Motion>
          )}
        </Moving>
      </Touchable>
    </View>
  );
}

const opening = [500, 1000];
const closed: number[] = [];

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingTop: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 45,
    borderRadius: 23,
    overflow: 'hidden',
    boxShadow: '0px 8px 20px rgba(140,0,110,.35)',
  },
  ground: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  count: { width: 45, height: 45, alignItems: 'center', justifyContent: 'center' },
  disc: {
    position: 'absolute',
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.3)',
  },
  words: { flex: 1, paddingLeft: 12, borderLeftWidth: 1, borderLeftColor: 'rgba(255,255,255,.4)' },
  pale: { color: 'rgba(255,255,255,.85)' },
});
