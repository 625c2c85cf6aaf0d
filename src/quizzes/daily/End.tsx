import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pushScreen } from '../../shared/open/navigation';
import { Button } from '../../shared/ui/Button';
import { disc } from '../../shared/ui/disc';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Cheers } from '../play/Round';
import { QuizButton } from '../QuizButton';
import { daily } from './look';
import type { Party } from './party';
import { scoreOf } from './party';
import * as texts from './texts';

/** How it went. */
export function End({ party, onHome }: { party: Party; onHome: () => void }) {
  const words = useTexts(texts.Quizz);
  const { bottom } = useSafeAreaInsets();
  const { right, wrong, completed, points, doro } = scoreOf(party);
  const figures = [
    [`${completed} %`, words.completed],
    [party.questions.length, words.questions],
    [right, words.corrects],
    [wrong, words.bad],
  ] as const;
  return (
    <>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
        <Motion motion="grow" style={styles.ring}>
          <View style={styles.disc}>
            <Text color="quiet">{words.yourScore}</Text>
            <Text size="brand" color={daily.look.accent}>
              {points}
            </Text>
          </View>
        </Motion>
        <View style={styles.card}>
          {figures.map(([figure, label]) => (
            <View key={label} style={styles.figure}>
              <Text size="screen">{figure}</Text>
              <Text color="quiet">{label}</Text>
            </View>
          ))}
          <Text size="heading" center style={styles.won}>
            +{doro} {words.win}
          </Text>
        </View>
        <QuizButton kind={daily} icon="home" label={words.home} onPress={onHome} />
        <Button
          kind="quiet"
          ground="loggedOut"
          label={words.reportQuestion}
          onPress={() => pushScreen('QuizzReport', { dataQuestions: party.questions })}
        />
      </ScrollView>
      {right > 0 && <Cheers />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingTop: 12, paddingHorizontal: 16 },
  ring: {
    alignSelf: 'center',
    padding: 14,
    borderRadius: 100,
    backgroundColor: 'rgba(255,255,255,.18)',
  },
  disc: { ...disc(140), backgroundColor: 'white' },
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 16,
    padding: 16,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  figure: { width: '50%', alignItems: 'center' },
  won: { width: '100%', color: 'rgb(0,118,10)' },
});
