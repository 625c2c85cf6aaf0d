import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { Gradient } from '../../platform/Gradient';
import { settings } from '../../platform/settings';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { randomInt } from '../../shared/basics/chance';
import { useSignal } from '../../shared/basics/signal';
import { list, numberOr, record } from '../../shared/net/shapes';
import { fromStart } from '../../shared/state/told';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useHeader } from '../../shared/stack/useHeader';
import { disc } from '../../shared/ui/disc';
import { Drawn } from '../../shared/ui/Drawn';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { gameName } from '../../shared/ui/games';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import { openEditor, openQuiz } from '../open';
import { QuizButton } from '../QuizButton';
import type { QuizzesFound } from '../records';
import { fewestQuestions, Quiz, quizzesChanged } from '../records';
import { Lists } from '../texts';
import { QuizTile } from './QuizTile';

interface QuizListProps {
  kind: Kind;
  /** Who is to be invited to what the member chooses. */
  friend?: { id: string; pseudo: string; profile_img: string };
  /** The members of the live room that the member is in are. */
  withLive?: boolean;
}

/** One visit in so many is shown the other app for quizzes. */
const luck = fromStart(record({ tandrixoLuckShowAD: numberOr(1000) }));

/** What members have made to play: of those they follow, the most played, the newest. */
export function QuizList({ kind, friend, withLive = false }: QuizListProps) {
  const words = useTexts(Lists);
  const own = useTexts(kind.texts);
  const language = useLanguage();
  const colors = useColors();
  const [showsPlayed, setShowsPlayed] = useState(true);
  const [results, setResults] = useState<QuizzesFound | null>(null);
  const loaded = useLoaded({
    of: `${kind.key} ${showsPlayed}`,
    path: kind.show.path,
    fields: { type: kind.show.list, showAlreadyPlayed: Number(showsPlayed) },
    shape: sectionsOf(kind),
    onLoaded() {
      const isLucky = randomInt(luck.get().tandrixoLuckShowAD) === 0;
      if (settings.quizAppPage && isLucky)
        openSheet('modalAdsZephlor', { title: gameName(kind.key, language) });
    },
  });
  useSignal(quizzesChanged, (changed) => {
    if (changed.kind !== kind.key) return;
    loaded.refresh();
    // What was found isn't looked for again.
    setResults((now) => now && { ...now, rows: now.rows.filter(({ id }) => id !== changed.gone) });
  });

  useHeader({
    right: (
      <View style={styles.actions}>
        <RoundButton
          icon="tune-variant"
          label={words.filter}
          color="white"
          onPress={() =>
            openSheet('modalFilterQuiz', {
              kind: kind.key,
              showsPlayed,
              onChange: () => setShowsPlayed((now) => !now),
            })
          }
        />
        <RoundButton
          icon="magnify"
          label={words.search}
          color="white"
          onPress={() => openSheet('modalSearchQuizz', { kind: kind.key, onFound: setResults })}
        />
      </View>
    ),
  });

  const isPicking = !!friend || withLive;
  function choose(quiz: Quiz) {
    if (!isPicking) return openQuiz(kind, quiz.id);
    pushScreen('TovreGameInvit', {
      typeContent: kind.key,
      isHost: true,
      dataQuizz: quiz,
      withLive,
      invitPlayer: friend,
    });
  }
  const grid = (rows: Quiz[]) => (
    <View style={styles.grid}>
      {rows.map((quiz) => (
        <QuizTile key={quiz.id} kind={kind} quiz={quiz} wide onPress={() => choose(quiz)} />
      ))}
    </View>
  );

  return (
    <Gradient colors={kind.look.ground} angle={180} style={styles.page}>
      <Orbs on="play" />
      <ScrollView contentContainerStyle={styles.scrolled}>
        <View style={styles.head}>
          <View style={styles.about}>
            <View style={styles.emblem}>
              <Drawn icon={kind.icon} size={32} color={kind.header} />
            </View>
            <View style={styles.names}>
              <Text size="screen" role="heading" color={kind.look.ink}>
                {own.heading}
              </Text>
              <Text weight="medium" color={kind.look.ink}>
                {own.about}
              </Text>
            </View>
          </View>
          <View style={styles.buttons}>
            <QuizButton
              kind={kind}
              icon="key-outline"
              label={words.haveCode}
              onPress={() => openSheet('modalCodeQuizz', { kind: kind.key })}
              style={styles.button}
            />
            <QuizButton
              dark
              kind={kind}
              icon="plus"
              label={words.create}
              onPress={() => openEditor(kind)}
              style={styles.button}
            />
          </View>
        </View>

        <View style={[styles.sheet, { backgroundColor: colors.backgroundColor }]}>
          {isPicking && (
            <Text role="status" center weight="semi" color="mainTextColor" style={styles.pick}>
              {own.pick} {friend?.pseudo ?? words.live}
            </Text>
          )}
          {results && results.rows.length > 0 ? (
            <>
              <View style={styles.results}>
                <Text size="heading" style={styles.names}>
                  {words.results} {results.of}
                </Text>
                <RoundButton
                  icon="close"
                  label={words.closeResults}
                  onPress={() => setResults(null)}
                />
              </View>
              {grid(results.rows)}
            </>
          ) : (
            <Loaded of={loaded} skeleton={<Coming />}>
              {({ mine, follows, popular, recents }) => (
                <>
                  {[
                    {
                      title: own.mine,
                      rows: isPicking
                        ? mine.filter(({ questions_nb }) => questions_nb >= fewestQuestions)
                        : mine,
                    },
                    { title: words.follows, rows: follows },
                    { title: words.popular, rows: popular },
                  ].map(
                    ({ title, rows }) =>
                      rows.length > 0 && (
                        <View key={title}>
                          <Text size="heading" role="heading" style={styles.title}>
                            {title}
                          </Text>
                          <ScrollView
                            horizontal
                            showsHorizontalScrollIndicator={false}
                            contentContainerStyle={styles.row}
                          >
                            {rows.map((quiz) => (
                              <QuizTile
                                key={quiz.id}
                                kind={kind}
                                quiz={quiz}
                                onPress={() => choose(quiz)}
                              />
                            ))}
                          </ScrollView>
                        </View>
                      ),
                  )}
                  {recents.length > 0 && (
                    <>
                      <Text size="heading" role="heading" style={styles.title}>
                        {words.recent}
                      </Text>
                      {grid(recents)}
                    </>
                  )}
                  {[mine, follows, popular, recents].every(({ length }) => length === 0) && (
                    <StateView icon={kind.icon} title={own.empty} text={words.emptyText} />
                  )}
                </>
              )}
            </Loaded>
          )}
        </View>
      </ScrollView>
    </Gradient>
  );
}

function Coming() {
  return (
    <Skeleton style={styles.grid}>
      {[0, 1, 2, 3].map((place) => (
        <Bone key={place} height={180} radius={15} style={styles.shape} />
      ))}
    </Skeleton>
  );
}

/** The four lists, whatever the service calls them. */
function sectionsOf({ record: name }: Kind) {
  const rows = list(Quiz);
  return (value: unknown) => {
    if (typeof value !== 'object' || value === null) return undefined;
    const fields = value as Record<string, unknown>;
    const of = (section: string) => rows(fields[name + section])!;
    return {
      mine: of('Himself'),
      follows: of('Follows'),
      popular: of('Popular'),
      recents: of('Recents'),
    };
  };
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scrolled: { flexGrow: 1 },
  actions: { flexDirection: 'row' },
  head: { gap: 14, paddingTop: 14, paddingBottom: 16, paddingHorizontal: 16 },
  about: inRow(14),
  emblem: { ...disc(64), backgroundColor: 'white', boxShadow: '0px 6px 16px rgba(130,20,30,.24)' },
  names: { flex: 1, gap: 2 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1 },
  sheet: {
    flexGrow: 1,
    paddingTop: 4,
    paddingBottom: 40,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  pick: { paddingTop: 16, paddingHorizontal: 24 },
  results: { flexDirection: 'row', alignItems: 'center', padding: 8, paddingLeft: 16 },
  title: { paddingTop: 16, paddingBottom: 12, paddingHorizontal: 16 },
  row: { gap: 8, paddingHorizontal: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16 },
  shape: { flexGrow: 1, flexBasis: '45%', marginTop: 12 },
});
