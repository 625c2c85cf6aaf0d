import { StyleSheet } from 'react-native';
import { isMe } from '../../shared/net/session';
import { inRow } from '../../shared/ui/inRow';
import { Box, Tap, Words } from '../../shared/ui/Light';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { fonts, sizes } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { People } from './People';
import { PersonRow } from './PersonRow';
import { answerPrice, photoOf } from './seeAnswer';
import { UserShowAnswersDetective } from './texts';
import type { AnswersProps, Voter } from './useAnswers';

interface VotesProps extends AnswersProps {
  /** The answers are photos. */
  photos: boolean;
  onReveal: (voter: Voter) => void;
}

/** Everybody who answered, and what, as far as the member may see it. */
export function Votes({ answers, source, photos, onReveal }: VotesProps) {
  const texts = useTexts(UserShowAnswersDetective);

  return (
    <People people={answers.dataContents as Voter[]} source={source} nobody={texts.noUser}>
      {(voter) => {
        const { answer } = voter;
        // One's own is never for sale.
        const isSold = answer === null && !isMe(voter.id_user);
        return (
          <PersonRow
            person={voter}
            hidden={texts.hidden}
            masked={photos && !answers.canSeeViews}
            right={
              isSold ? (
                <Reveal voter={voter} label={texts.discover} onReveal={onReveal} />
              ) : (
                photos &&
                answer !== null && (
                  <Photo source={photoOf(answer)} fit="contain" style={styles.photo} />
                )
              )
            }
          >
            {!photos && (isSold || answer !== null) && (
              <Box style={styles.answer}>
                {!isSold && <Icon name="check-circle" size={16} color="white" />}
                <Words style={[styles.words, isSold && styles.hidden]}>
                  {answer ?? texts.answerHidden}
                </Words>
              </Box>
            )}
          </PersonRow>
        );
      }}
    </People>
  );
}

interface RevealProps {
  voter: Voter;
  label: string;
  onReveal: (voter: Voter) => void;
}

function Reveal({ voter, label, onReveal }: RevealProps) {
  return (
    <Tap
      label={`${label}: ${voter.pseudo}, ${answerPrice} Doro`}
      onPress={() => onReveal(voter)}
      style={[styles.reveal, !voter.busy && styles.button]}
    >
      {voter.busy ? (
        <Spinner size={24} color="white" />
      ) : (
        <>
          <Words style={styles.label}>{label}</Words>
          <Box style={styles.price}>
            <Words style={styles.label}>{answerPrice}</Words>
            <Picture name="gigs" size={16} />
          </Box>
        </>
      )}
    </Tap>
  );
}

const styles = StyleSheet.create({
  answer: { flexDirection: 'row', gap: 5 },
  words: { ...sizes.card, flexShrink: 1, color: 'white' },
  hidden: { color: 'lightgrey' },
  photo: { width: 80, height: 80, borderRadius: 7 },
  reveal: { width: 96, height: 48, alignItems: 'center', justifyContent: 'center' },
  button: { borderRadius: 15, backgroundColor: 'white' },
  label: { ...fonts.bold, fontSize: 15, lineHeight: 19, color: 'rgb(14, 92, 140)' },
  price: inRow(4),
});
