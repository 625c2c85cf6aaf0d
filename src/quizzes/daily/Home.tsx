import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { useNewDay } from '../../shared/basics/useNewDay';
import { changed } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Emblem } from '../play/Emblem';
import { QuizButton } from '../QuizButton';
import { titled } from '../records';
import { daily } from './look';
import type { Question } from './records';
import { categories, Home as HomeRecord, path, Questions } from './records';
import * as texts from './texts';

interface HomeProps {
  /** So many parties, as far as is known. */
  left: number;
  onCount: (left: number) => void;
  onStart: (questions: Question[]) => void;
}

/** How many parties are left, and what the next one is about. */
export function Home({ left, onCount, onStart }: HomeProps) {
  const words = useTexts(texts.Quizz);
  const { play, rank } = useTexts(Main);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const [isChoosing, setChoosing] = useState(false);
  const [chosen, setChosen] = useState<string | null>(null);
  const { renew } = useLoaded({
    path,
    fields: { type: 'loadHomeQuizz' },
    shape: HomeRecord,
    onLoaded: ({ remainParty }) => onCount(remainParty),
  });
  useNewDay(renew);

  const [start, isStarting, starting] = useRequest((category: string) => ({
    path,
    fields: { type: 'loadQuizz', category },
    stoppable: true,
    // Without a question there is no party.
    shape: changed(Questions, ({ dataQuestions }) =>
      dataQuestions[0] ? dataQuestions : undefined,
    ),
    onDone: (questions: Question[] | undefined) => questions && onStart(questions),
    onRefused: () => setChoosing(false),
    onFailed: () => setChoosing(false),
  }));

  // The way back leads out of the categories first, and gives up what takes too long.
  useLeaveGuard(
    isChoosing
      ? () => {
          starting?.giveUp();
          setChoosing(false);
        }
      : null,
  );

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      {!isChoosing && (
        <>
          <Emblem kind={daily} />
          <Text size="heading" center color="white">
            {words.dailyQuizzDesc}
          </Text>
          <Motion motion="rise" style={styles.panel}>
            <QuizButton kind={daily} icon="play" label={play} onPress={() => setChoosing(true)} />
            <Text center color="white">
              {counted(left, words.remainParty, language)}
            </Text>
            <QuizButton
              dark
              kind={daily}
              icon="podium-gold"
              label={rank}
              onPress={() => pushScreen('QuizzRanks')}
            />
            <QuizButton
              dark
              kind={daily}
              icon="pencil-outline"
              label={words.sendQuestion}
              onPress={() => pushScreen('QuizzCreate')}
            />
          </Motion>
        </>
      )}
      {isChoosing && (
        <>
          <Text size="screen" role="heading" center color="white">
            {words.chooseCategory}
          </Text>
          <View style={styles.categories}>
            {[['null', '🎉'] as const, ...categories].map(([category, sticker]) => (
              <Squeeze
                key={category}
                aria-busy={isStarting && chosen === category}
                disabled={isStarting}
                onPress={() => {
                  setChosen(category);
                  void start(category);
                }}
                style={[styles.category, category === 'null' && styles.all]}
              >
                {isStarting && chosen === category ? (
                  <Spinner size={22} color="white" style={styles.spinner} />
                ) : (
                  <Text aria-hidden maxFontSizeMultiplier={1} style={styles.sticker}>
                    {sticker}
                  </Text>
                )}
                <Text
                  size="option"
                  numberOfLines={2}
                  maxFontSizeMultiplier={1.1}
                  style={styles.label}
                >
                  {category === 'null' ? words.all : titled(category)}
                </Text>
              </Squeeze>
            ))}
          </View>
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingTop: 12, paddingHorizontal: 16 },
  panel: { gap: 12 },
  categories: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 8,
  },
  category: {
    ...inRow(8),
    width: '48.8%',
    minHeight: 52,
    paddingHorizontal: 10,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.16)',
  },
  all: { width: '100%', backgroundColor: 'rgba(255,255,255,.3)' },
  sticker: { width: 28, fontSize: 22, lineHeight: 30 },
  spinner: { width: 28, margin: 0 },
  label: { flex: 1, color: 'white' },
});
