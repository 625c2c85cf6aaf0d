/*
 * Draws a card for one vote of a member, in a poll or in a photo duel, and opens that content when
 * pressed. VoteCard sets the frame, heading and question, then leaves the choice to Answer or
 * Photos. Both mark it with the owner's face, so owner is passed along. answersOf and isComparison
 * serve Answer, to decide which of the other answers are listed under the chosen one.
 */
import { StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { getMediaURL } from '../../shared/net/medias';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Box, Ground, Words } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { fonts, sizes } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { Profile } from '../records';
import { useAccent } from '../records';
import * as texts from '../texts';
import type { Vote } from './lists';

interface VoteCardProps {
  vote: Vote;
  owner: Pick<Profile, 'profileImg' | 'profileColor'>;
}

/** What they chose in a poll or a photo duel. */
export function VoteCard({ vote, owner }: VoteCardProps) {
  const words = useTexts(texts.Profile);
  const colors = useColors();
  const { id, typeContent, dateFR } = vote;
  // Content of another type yields no card. The check follows the hooks, whose order must not
  // change between renders.
  if (typeContent !== 'poll' && typeContent !== 'poll_photos') return null;
  // The question sits in a different field for each type: questions for a poll, question for a
  // photo duel.
  const isPoll = typeContent === 'poll';
  return (
    <Ground
      onPress={() => pushScreen('windowContent', { id, type: typeContent })}
      style={[
        styles.card,
        {
          backgroundColor: colors.backgroundContent,
          borderColor: colors.borderColor,
          boxShadow: colors.cardShadow,
        },
      ]}
    >
      <Box style={styles.head}>
        <Words lines={1} style={[styles.small, { color: colors.quiet }]}>
          {isPoll ? words.votePoll : words.votePollPhotos}
        </Words>
        <Words style={[styles.small, { color: colors.date }]}>{dateFR}</Words>
      </Box>
      <Words lines={6} style={[styles.question, { color: colors.contentText }]}>
        {isPoll ? vote.questions : vote.question}
      </Words>
      {isPoll ? <Answer vote={vote} owner={owner} /> : <Photos vote={vote} owner={owner} />}
    </Ground>
  );
}

function Answer({ vote, owner }: VoteCardProps) {
  const { quiet } = useColors();
  const { ink } = useAccent(owner);
  // answered is the text of the answer, not its number, so the filter below leaves out the chosen
  // one by comparing texts.
  const { answered } = vote;
  return (
    <>
      <Box style={styles.answer}>
        <Face picture={owner.profileImg} size={25} />
        <Words lines={3} style={[styles.chosen, { color: ink }]}>
          {answered}
        </Words>
      </Box>
      {isComparison(vote.questions) &&
        answersOf(vote)
          .filter((answer) => answer !== answered)
          .map((answer) => (
            <Words key={answer} lines={3} style={[styles.other, { color: quiet }]}>
              {answer}
            </Words>
          ))}
    </>
  );
}

function Photos({ vote, owner }: VoteCardProps) {
  // The order matters: id_photo counts from 1, so the photo at place 1 is the chosen one when
  // id_photo is 2.
  const photos = [vote.photo1, vote.photo2, vote.photo3, vote.photo4];
  return (
    <Box style={styles.photos}>
      {photos.map((photo, place) => {
        // Missing photos are skipped here rather than filtered out beforehand, as that would move
        // later photos to another place and mark the wrong one.
        if (!photo) return null;
        const isChosen = vote.id_photo === place + 1;
        // The photos that were not chosen are dimmed to half. If id_photo fits none of them, all
        // are dimmed and no face is shown.
        return (
          <Box key={place} style={[styles.tile, !isChosen && styles.dim]}>
            <Photo
              source={getMediaURL('contents/polls_photos/poll_photos_media/', photo)}
              style={styles.photo}
            />
            {isChosen && <Face picture={owner.profileImg} size={25} style={styles.choice} />}
          </Box>
        );
      })}
    </Box>
  );
}

/**
 * A poll may fill fewer than six answers; null, undefined and empty ones are dropped, and the
 * order is kept.
 */
const answersOf = ({ answer1, answer2, answer3, answer4, answer5, answer6 }: Vote) =>
  [answer1, answer2, answer3, answer4, answer5, answer6].filter(Boolean);

/** One answer says little there without the others. */
function isComparison(question: string): boolean {
  // Looks for French wording with any mix of accents, after lowering the case: "Tu préfères le thé
  // ?" and "Qui est le plus drôle ?" match. For a question without such words the card shows the
  // chosen answer alone.
  return /pr[eéè]f[eéè]re|qui est/.test(question.toLowerCase());
}

/**
 * The 33 to the left of other is the face of 25 plus the gap of 8, which lines the remaining
 * answers up with the chosen one. Each tile has flex 1, so two photos share the width in halves
 * and four in quarters.
 */
const styles = StyleSheet.create({
  card: {
    width: '95%',
    marginHorizontal: 'auto',
    marginBottom: 12,
    padding: 14,
    borderWidth: 1,
    borderRadius: 15,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  small: sizes.date,
  question: { ...sizes.card, marginTop: 4 },
  answer: { ...inRow(8), marginTop: 8 },
  chosen: { ...fonts.bold, flexShrink: 1, fontSize: 14, lineHeight: 19 },
  other: { ...sizes.username, marginTop: 4, marginLeft: 33 },
  photos: { flexDirection: 'row', gap: 6, marginTop: 10 },
  tile: { flex: 1, height: 150 },
  dim: { opacity: 0.5 },
  photo: { width: '100%', height: '100%', borderRadius: 7 },
  choice: { position: 'absolute', right: 2, bottom: 2 },
});
