import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pushScreen } from '../../shared/open/navigation';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Text } from '../../shared/ui/Text';
import { GameWords } from '../../shared/words/games';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import type { PlayEvent } from '../play/party';
import { QuizButton } from '../QuizButton';
import { QuizCard } from '../QuizCard';
import type { PastGame, Quiz, Ranked } from '../records';
import { fewestQuestions } from '../records';
import { Page } from '../texts';
import { Together } from '../Together';
import { Parties } from './Parties';
import { Ranking } from './Ranking';

interface MenuProps {
  kind: Kind;
  quiz: Quiz;
  data: { dataRanks: Ranked[]; dataParties: PastGame[] };
  tell: (event: PlayEvent) => void;
}

/** Before a party: what it is, how to play it, and how others did. */
export function Menu({ kind, quiz, data, tell }: MenuProps) {
  const words = useTexts(Page);
  const { findParty, playFriendsMultiple, rank } = useTexts(GameWords);
  const { tooFew } = useTexts(kind.texts);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const [isForMany, setForMany] = useState(false);
  const [page, setPage] = useState(0);

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 32 }]}>
      <QuizCard kind={kind} quiz={quiz} />
      {quiz.questions_nb < fewestQuestions ? (
        <Text center weight="semi" style={[styles.notice, { backgroundColor: kind.look.plate }]}>
          {tooFew}
        </Text>
      ) : isForMany ? (
        <View style={styles.choices}>
          <Together kind={kind} title={quiz.title} />
          <QuizButton
            kind={kind}
            icon={quiz.private ? 'lock' : 'magnify'}
            label={quiz.private ? words.accessCodeOnly : findParty}
            disabled={quiz.private}
            onPress={() => tell({ type: 'find' })}
          />
          <QuizButton
            dark
            kind={kind}
            icon="account-group"
            label={playFriendsMultiple}
            onPress={() =>
              pushScreen('TovreGameInvit', {
                typeContent: kind.key,
                isHost: true,
                dataQuizz: quiz,
              })
            }
          />
          <QuizButton
            dark
            kind={kind}
            icon="arrow-left"
            label={words.goBack}
            onPress={() => setForMany(false)}
          />
        </View>
      ) : (
        <View style={styles.buttons}>
          <QuizButton
            kind={kind}
            icon="play"
            label={words.playAlone}
            onPress={() => tell({ type: 'playAlone' })}
            style={styles.button}
          />
          <QuizButton
            dark
            kind={kind}
            icon="account-group"
            label={words.multiPlayer}
            onPress={() => setForMany(true)}
            style={styles.button}
          />
        </View>
      )}
      {!isForMany && (
        <View style={styles.sheet}>
          <PageTabs
            tabs={[{ title: rank }, { title: counted(quiz.partyNb, words.games, language) }]}
            page={page}
            onChange={setPage}
          />
          {page === 0 ? (
            <Ranking kind={kind} ranks={data.dataRanks} />
          ) : (
            <Parties kind={kind} parties={data.dataParties} />
          )}
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingHorizontal: 16, paddingTop: 4 },
  // One below the other where large letters need it.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
  choices: { gap: 8, paddingTop: 8 },
  notice: { padding: 16, borderRadius: 15, color: 'white' },
  sheet: { paddingBottom: 12, borderRadius: 20, backgroundColor: 'white', overflow: 'hidden' },
});
