import { StyleSheet, View } from 'react-native';
import { getMediaURL } from '../../shared/net/medias';
import { pushScreen } from '../../shared/open/navigation';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { inRows } from '../../shared/lists/wholeList';
import { counted, decimal } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { looks } from './looks';
import { OneByOne } from './OneByOne';
import { Side } from './Panel';
import { PictureCard } from './PictureCard';
import type { Candidate, Category, Contest } from './records';
import { useRunsFor } from './records';
import { MissMisterHome } from './texts';
import { TimeBox } from './TimeLeft';
import { TitleButton } from './TitleButton';

interface ElectionProps {
  contest: Contest;
  category: Category;
}

/** Who runs, and for whom the member has voted. */
export function FirstRound({ contest, category }: ElectionProps) {
  const texts = useTexts(MissMisterHome);
  const language = useLanguage();
  const { standing, counts } = contest;
  const candidates = contest.candidates[category];
  const vote = contest.votes[category];
  const words = category === 'F' ? texts.chooseMiss : texts.chooseMister;
  const forms = category === 'F' ? texts.candidateMiss : texts.candidate;

  return (
    <Side
      category={category}
      votes={counts[category]}
      note={<VoteNote contest={contest} category={category} />}
    >
      {vote ? (
        <>
          <PictureCard
            vote="this"
            candidate={vote}
            category={category}
            speech={vote.speech}
            style={styles.voted}
            onPress={() => pushScreen('Profile', { id: vote.id_user })}
          >
            <Told of={vote} />
          </PictureCard>
          <TimeBox of={contest} />
        </>
      ) : (
        <>
          <View style={styles.rows}>
            {inRows(candidates.slice(0, 8), 4).map((row, place) => (
              <View key={place} style={styles.row}>
                <OneByOne style={styles.tile}>
                  {row.map(({ profile_img }, at) => (
                    <Photo
                      key={at}
                      source={getMediaURL('users/avatars/', profile_img)}
                      style={styles.photo}
                    />
                  ))}
                </OneByOne>
              </View>
            ))}
          </View>
          <TitleButton
            category={category}
            label={words}
            note={counted(candidates.length, forms, language)}
            onPress={() =>
              pushScreen('MissMisterCandidate', { type: category, isCandidate: standing })
            }
          />
        </>
      )}
    </Side>
  );
}

/** For whom the member has voted, or that they run themselves. */
export function VoteNote({ contest, category }: ElectionProps) {
  const texts = useTexts(MissMisterHome);
  const vote = contest.votes[category];
  const runs = useRunsFor(category, contest.standing);
  if (!vote && !runs) return null;
  return (
    <Text size="rowNote" weight="bold" numberOfLines={1} style={{ color: looks[category].text }}>
      {vote
        ? `${texts.youVotedFor} ${vote.nom || vote.pseudo}`
        : category === 'F'
          ? texts.participateMiss
          : texts.participateMister}
    </Text>
  );
}

/** What a card tells of a candidate below their name. */
export function Told({ of: { spendTime, avgReview } }: { of: Candidate }) {
  const texts = useTexts(MissMisterHome);
  const language = useLanguage();
  return (
    <>
      <Text size="username">{`${texts.spendTime} : ${spendTime}`}</Text>
      {avgReview >= 0 && (
        <Text size="username">{`${texts.note} : ${decimal(avgReview, language)} / 10`}</Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1, gap: 8 },
  row: { flex: 1, flexDirection: 'row', gap: 8 },
  tile: { flex: 1 },
  photo: { width: '100%', height: '100%', borderRadius: 10 },
  voted: { flex: 1 },
});
