import { StyleSheet, View } from 'react-native';
import { openSheet } from '../../shared/open/openSheet';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { VoteNote } from './FirstRound';
import { looks } from './looks';
import { OneByOne } from './OneByOne';
import { Side } from './Panel';
import { PictureCard } from './PictureCard';
import type { Category, Contest } from './records';
import { useRunsFor } from './records';
import { MissMisterHome } from './texts';
import { TimeBox } from './TimeLeft';

/** The two that are left, and the member's choice between them. */
export function Final({ contest, category }: { contest: Contest; category: Category }) {
  const texts = useTexts(MissMisterHome);
  const { standing, counts, candidates, votes } = contest;
  const vote = votes[category];
  const mayVote = !useRunsFor(category, standing) && !vote;
  const { text } = looks[category];
  return (
    <Side
      category={category}
      votes={counts[category]}
      note={
        mayVote ? (
          <View style={styles.hint}>
            <Icon name="gesture-tap" size={18} color={text} />
            <Text size="rowNote" weight="bold" numberOfLines={1} style={{ color: text }}>
              {texts.voteDesc}
            </Text>
          </View>
        ) : (
          <VoteNote contest={contest} category={category} />
        )
      }
    >
      <View style={styles.cards}>
        <OneByOne style={styles.place}>
          {candidates[category].slice(0, 2).map((candidate) => (
            <PictureCard
              key={candidate.id_user}
              candidate={candidate}
              category={category}
              vote={vote && (vote.id_user === candidate.id_user ? 'this' : 'other')}
              style={styles.card}
              onPress={() => openSheet('modalMissMisterVote', { candidate, category, mayVote })}
            />
          ))}
        </OneByOne>
      </View>
      <TimeBox of={contest} />
    </Side>
  );
}

const styles = StyleSheet.create({
  hint: inRow(5),
  cards: { flex: 1, flexDirection: 'row', gap: 10 },
  place: { flex: 1 },
  card: { flex: 1 },
});
