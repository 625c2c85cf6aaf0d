import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../shared/ask/Loaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { PagedList } from '../../shared/lists/PagedList';
import { inRows, wholeList } from '../../shared/lists/wholeList';
import { list, record } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { openSheet } from '../../shared/open/openSheet';
import { useHeader } from '../../shared/stack/useHeader';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { looks } from './looks';
import { Panel } from './Panel';
import { PictureCard } from './PictureCard';
import { Candidate, doings, show, useRunsFor } from './records';
import { Stage } from './Stage';
import * as texts from './texts';

const Candidates = record({ dataCandidate: list(Candidate) });

/** All who run for one title; the member chooses one of them. */
export default function MissMisterCandidate({
  route,
  navigation,
}: ScreenProps<'MissMisterCandidate'>) {
  const { type, isCandidate } = route.params;
  const words = useTexts(texts.MissMisterCandidate);
  const mayVote = !useRunsFor(type, isCandidate);
  const isMiss = type === 'F';
  const title = `${looks[type].name} Rozider`;
  const loaded = useLoaded({
    path: show,
    fields: { action: 'loadCandidate', type },
    shape: Candidates,
  });
  useHeader({ title });

  // The vote is given in a sheet: once that has closed, there is nothing more to do here.
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (doings.get()[type] && navigation.canGoBack()) navigation.goBack();
      }),
    [navigation, type],
  );

  return (
    <Stage>
      <Loaded of={loaded}>
        {({ dataCandidate }) => (
          <PagedList
            list={wholeList(inRows(dataCandidate, 2), loaded)}
            keyOf={([first]) => first!.id_user}
            header={
              <Panel style={styles.intro}>
                <Text center>
                  {mayVote
                    ? `${words.voteFor2} ${isMiss ? words.theMiss : words.theMister}${words.voteFor3}`
                    : `${words.unableToVote} ${title}${words.unableToVote2}`}
                </Text>
              </Panel>
            }
            empty={{ icon: 'crown-outline', title: words.nobody, text: words.nobodyDesc }}
          >
            {(row) => (
              <View style={styles.row}>
                {row.map((candidate) => (
                  <PictureCard
                    key={candidate.id_user}
                    candidate={candidate}
                    category={type}
                    style={styles.card}
                    onPress={() =>
                      openSheet('modalMissMisterVote', { candidate, category: type, mayVote })
                    }
                  />
                ))}
              </View>
            )}
          </PagedList>
        )}
      </Loaded>
    </Stage>
  );
}

const styles = StyleSheet.create({
  intro: { marginBottom: 12 },
  row: { flexDirection: 'row', gap: 10, marginBottom: 10, paddingHorizontal: 10 },
  card: { flex: 1, maxWidth: '50%', height: 190 },
});
