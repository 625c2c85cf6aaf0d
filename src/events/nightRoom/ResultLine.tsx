import { StyleSheet } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Box, Words } from '../../shared/ui/Light';
import { Sign } from '../../shared/ui/Sign';
import { fonts, sizes } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { NightFace } from './Night';
import type { NightMessage, Self } from './records';
import * as texts from './texts';

/** Who has taken how much from whom: green where the member has won, red where they have lost. */
export function ResultLine({ me, message }: { me: Self; message: NightMessage }) {
  const words = useTexts(texts.ZuzozOdov);
  const { type, id_user, pseudo, profileImg, anonymous, message: said } = message;
  const isDuel = type === 'finishDuel';
  const [gigs, winner, other, loser] = isDuel ? said.split('|') : [];
  const hasWon = winner === id_user;
  const outcome = winner === me.id ? styles.won : loser === me.id && styles.lost;
  return (
    <Box style={[styles.line, outcome]}>
      <NightFace picture={profileImg} hidden={anonymous} size={35} />
      <Sign name={isDuel ? 'sword-cross' : 'tag-outline'} style={styles.sign} />
      <Words style={[styles.words, outcome && styles.bright]}>
        {isDuel ? (
          <>
            <Words within style={fonts.bold}>
              {pseudo}
            </Words>
            {` ${hasWon ? words.took : words.taken} ${gigs} Doro ${hasWon ? words.to : words.by} `}
            <Words within style={fonts.bold}>
              {other}
            </Words>
            {` ${words.nextToDuel}`}
          </>
        ) : (
          said
        )}
      </Words>
    </Box>
  );
}

const styles = StyleSheet.create({
  line: {
    ...inRow(10),
    minHeight: 48,
    marginHorizontal: 12,
    marginBottom: 10,
    paddingVertical: 6,
    paddingHorizontal: 7,
    borderRadius: 15,
    backgroundColor: 'rgb(25,25,25)',
  },
  won: { backgroundColor: 'green' },
  lost: { backgroundColor: 'rgb(178,20,40)' },
  sign: { fontSize: 20, lineHeight: 22, color: 'white' },
  words: { ...sizes.rowNote, flex: 1, color: 'lightgrey' },
  bright: { color: 'white' },
});
