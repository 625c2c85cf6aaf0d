import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { formFor } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { QuestionCard } from '../daily/QuestionCard';
import { Cheers } from '../play/Round';
import { weekly } from './looks';
import * as texts from './texts';
import { ordinal } from './texts';
import type { Weekly, WeeklyEvent } from './weekly';
import { isIn } from './weekly';

interface WeeklyRoundProps {
  quiz: Weekly;
  tell: (event: WeeklyEvent) => void;
}

/** One question for everybody; who is out sees the right answer once time is up. */
export function WeeklyRound({ quiz, tell }: WeeklyRoundProps) {
  const words = useTexts(texts.DezarODader);
  const { bottom } = useSafeAreaInsets();
  const { home, at, left, choice } = quiz;
  const question = home?.dataQuestions[at];
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <View role="timer" style={styles.clock}>
          {left === null ? (
            <Motion motion="pulse">
              <Text size="screen" color="white">
                •••
              </Text>
            </Motion>
          ) : (
            <Text color="white" style={styles.seconds}>
              {Math.max(0, left)}
            </Text>
          )}
        </View>
        {question ? (
          <QuestionCard
            key={at}
            question={question}
            choice={choice}
            onChoose={(next) => tell({ type: 'choose', choice: next })}
          />
        ) : (
          <Text size="heading" role="status" center color="white">
            {words.noQuestion}
          </Text>
        )}
      </ScrollView>
      <View style={[styles.strip, { paddingBottom: bottom + 12 }]}>
        <Standing quiz={quiz} />
      </View>
      {choice !== null && choice === question?.goodAnswer && <Cheers />}
    </>
  );
}

/** How many are left, and whether the member is one of them. */
function Standing({ quiz }: { quiz: Weekly }) {
  const words = useTexts(texts.DezarODader);
  const language = useLanguage();
  const { players, place } = quiz;
  const isOut = !isIn(quiz);
  return (
    <>
      <View style={styles.row}>
        {isOut && (
          <Text size="heading" style={styles.out}>
            {place === null
              ? words.watching
              : `${words.eliminated} (${ordinal(place, language)} place)`}
          </Text>
        )}
        {players.length > 0 && (
          <View style={styles.count}>
            <Motion key={players.length} motion="grow">
              <Text size="heading" color="white">
                {players.length}
              </Text>
            </Motion>
            <Text color="white">{formFor(players.length, words.participantsRemain, language)}</Text>
          </View>
        )}
      </View>
      {isOut && (
        <Text center color="white">
          {words.look}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 4, paddingBottom: 24, paddingHorizontal: 16 },
  clock: {
    alignSelf: 'center',
    ...disc(84),
    borderWidth: 5,
    borderColor: 'rgba(255,255,255,.4)',
    backgroundColor: weekly.look.plate,
  },
  seconds: { fontSize: 32, lineHeight: 40, fontFamily: 'SignikaNegative-Bold' },
  strip: {
    gap: 4,
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: weekly.look.plate,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 16,
  },
  out: { color: 'rgb(255,140,150)' },
  count: inRow(6),
});
