import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { kinds } from '../kinds';
import { Emblem } from '../play/Emblem';
import { Plate } from '../play/Plate';
import { Cheers } from '../play/Round';
import { TimeBar } from '../play/TimeBar';
import { daily } from './look';
import type { Party, PartyEvent } from './party';
import { rewards, times } from './party';
import { QuestionCard } from './QuestionCard';

interface RoundProps {
  party: Party;
  tell: (event: PartyEvent) => void;
}

/** One question, and its right answer once it is answered or time is up. */
export function Round({ party: { questions, at, choices }, tell }: RoundProps) {
  const isLow = useWindowDimensions().height < 700;
  const question = questions[at]!;
  const choice = choices[at] ?? null;
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {!isLow && !question.media && <Emblem kind={kinds.quizz} />}
        <Plate color={daily.look.plate} question={at + 1} of={questions.length}>
          {choice === null ? (
            <TimeBar clock={{ key: at, left: times.question, of: times.question }} />
          ) : (
            <View style={styles.still} />
          )}
        </Plate>
        <QuestionCard
          question={question}
          choice={choice}
          reward={rewards.points}
          onChoose={(next) => tell({ type: 'choose', choice: next })}
        />
      </ScrollView>
      {choice === question.goodAnswer && <Cheers />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 4, paddingBottom: 32, paddingHorizontal: 16 },
  still: { height: 6, borderRadius: 3, backgroundColor: 'white' },
});
