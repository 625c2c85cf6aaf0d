import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSteps } from '../../shared/basics/useSteps';
import { Announced } from '../../shared/ui/Announced';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { prizes } from './evening';
import { evening } from './looks';
import * as texts from './texts';

interface EveningStartProps {
  /** In seconds; below 0 when nobody has said. */
  startsIn: number;
  /** What the next one is about. */
  next: string | undefined;
}

/** What can be won, and when it starts. */
export function EveningStart({ startsIn, next }: EveningStartProps) {
  const words = useTexts(texts.BlindTest);
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <Motion motion="drop" style={styles.head}>
        <Picture name="blindtest" size={100} />
        <Text role="heading" center style={styles.title}>
          Blind Test Musical
        </Text>
      </Motion>
      <Text size="message" center color={ink}>
        {words.titleDesc}
      </Text>
      <View style={styles.prizes}>
        {prizes.map((prize, place) => (
          <View key={prize} style={styles.prize}>
            <Text size="heading" color="white">
              {['🥇', '🥈', '🥉'][place]} {prize}
            </Text>
            <Picture name="gigs" size={18} />
          </View>
        ))}
      </View>
      {startsIn >= 0 && (
        <Text size="screen" role="timer" center color={ink}>
          {words.startIn} {startsIn > 0 ? `${startsIn}s` : '...'}
        </Text>
      )}
      {next !== undefined && (
        <View style={styles.next}>
          <Text size="heading" color={accent}>
            {words.next}
          </Text>
          <Text size="message" color={accent}>
            {words.theme} {next}
          </Text>
          <Text color={accent}>{words.today}</Text>
        </View>
      )}
    </ScrollView>
  );
}

/** Each has its time before the first song. */
const turns = [4000, 8000];

/** How it goes, then what it is about. */
export function Opening({ title }: { title: string }) {
  const { desc1, desc2, desc3 } = useTexts(texts.BlindTest);
  const turn = useSteps(turns);
  return (
    <Announced role="status" style={styles.opening}>
      <Motion key={turn} motion="rise">
        <Text size="screen" center color={ink}>
          {[desc1, desc2, desc3][turn]}
        </Text>
        {turn === turns.length && (
          <Text size="brand" center color={ink}>
            {title}
          </Text>
        )}
      </Motion>
    </Announced>
  );
}

const { ink, plate, accent } = evening.look;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: 24, paddingTop: 12, paddingHorizontal: 20 },
  head: { alignItems: 'center', gap: 12 },
  title: { fontSize: 28, lineHeight: 36, fontFamily: 'SignikaNegative-Bold', color: ink },
  prizes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  prize: {
    ...inRow(6),
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: plate,
  },
  next: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 4,
    marginTop: 'auto',
    padding: 16,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  opening: { flex: 1, justifyContent: 'center', paddingHorizontal: 32, paddingBottom: 80 },
});
