import { StyleSheet } from 'react-native';
import { ScrollView } from '../../../shared/ui/Scroll';
import { Gradient } from '../../../platform/Gradient';
import { Confetti } from '../../../shared/ui/Confetti';
import { Motion } from '../../../shared/ui/Motion';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { NightFace, priceColors } from '../Night';
import * as texts from '../texts';
import type { Game } from './game';
import { playerOf } from './game';

/** Who has found the number, or that nobody has. */
export function End({ game, onLeave }: { game: Game; onLeave: () => void }) {
  const words = useTexts(texts.ZuzozOdovJustPrice);
  const { leave } = useTexts(Main);
  const { party, me, winner, left, last } = game;
  const { gigs, number } = party;
  const won = winner && playerOf(game, winner);
  const outcome = won
    ? winner === me
      ? `${words.youOwn} ${gigs} ${words.gigsObtain}`
      : `${words.heTakeYou} ${gigs} Doro`
    : left === me
      ? words.partyLeft
      : left
        ? words.partyElseUserLeft
        : words.noGigsWon;

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Motion motion="drop" style={styles.top}>
        {won ? (
          <Gradient colors={priceColors} style={styles.ring}>
            <NightFace picture={won.profileImg} hidden={won.isAnonymous} size={120} />
          </Gradient>
        ) : (
          <Picture name="justeprice" size={120} />
        )}
        <Text size="screen" role="heading" center>
          {won ? won.pseudo : words.nullParty}
        </Text>
      </Motion>
      {last && (
        <Text color="quiet" center>
          {`${playerOf(game, last.by).pseudo} ${words.suggestNB} ${last.number}...`}
        </Text>
      )}
      <Motion motion="grow" role="status" style={styles.verdict}>
        <Text center style={styles.found}>
          {won ? `${words.goodNB} 🎉` : `${words.notFoundNB} : ${number}`}
        </Text>
        <Text size="message" center>
          {outcome}
        </Text>
      </Motion>
      <Touchable onPress={onLeave} style={styles.leave}>
        <Gradient colors={priceColors} angle={135} style={styles.button}>
          <Text size="button" style={styles.label}>
            {leave}
          </Text>
        </Gradient>
      </Touchable>
      {winner === me && <Confetti count={24} over={[1200, 2200]} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingVertical: 24,
    paddingHorizontal: 24,
  },
  top: { alignItems: 'center', gap: 14 },
  ring: { padding: 5, borderRadius: 65, boxShadow: '0px 0px 44px rgba(255,110,50,.45)' },
  verdict: { gap: 8 },
  found: {
    fontSize: 24,
    lineHeight: 30,
    fontFamily: 'SignikaNegative-Bold',
    color: 'rgb(255,110,70)',
  },
  leave: { marginTop: 16, borderRadius: 15, overflow: 'hidden' },
  button: { minWidth: 140, height: 60, alignItems: 'center', justifyContent: 'center' },
  // The gradient ends in a bright yellow.
  label: { color: 'rgb(50,14,0)' },
});
