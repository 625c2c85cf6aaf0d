import { StyleSheet } from 'react-native';
import type { LoadedState } from '../../shared/ask/useLoaded';
import { useRequest } from '../../shared/ask/useRequest';
import { Text } from '../../shared/ui/Text';
import { GameWords } from '../../shared/words/games';
import { useTexts } from '../../shared/words/texts';
import type { DuelHome } from '../duel/game';
import { GameHome } from '../frame/GameHome';
import { Ranks } from '../frame/Ranks';
import { howToPlay } from './howToPlay';
import { look } from './look';
import { pieces } from './pieces';
import * as texts from './texts';

interface HomeProps {
  home: LoadedState<DuelHome>;
  onFind: () => void;
}

/** A member joins the event first; then they find a party here, and who has won most. */
export function Home({ home, onFind }: HomeProps) {
  const { participe, findParty, and } = useTexts(GameWords);
  const { welcome, firstWin, premium, noRanks } = useTexts(texts.Veroz);
  const { statusPage: hasJoined = false, ranks = [], rankHimself = [] } = home.data ?? {};
  const join = () => home.change((now) => ({ ...now, statusPage: true }));
  const [participate, isJoining] = useRequest(() => ({
    path: '/app/games/verozActions.php',
    fields: { action: 'setParticipate' },
    onDone: join,
    onRefused(code) {
      const hadJoined = code === 250;
      if (hadJoined) join();
      return hadJoined;
    },
  }));

  return (
    <GameHome
      game="veroz"
      look={look}
      welcome={welcome}
      pieces={pieces}
      actions={[
        hasJoined
          ? { label: findParty, icon: 'play', onPress: onFind }
          : {
              label: participe,
              icon: 'check-bold',
              isBusy: isJoining,
              onPress: () => void participate(),
            },
      ]}
      howToPlay={howToPlay}
    >
      {hasJoined ? (
        <Ranks ranks={ranks} rankHimself={rankHimself} none={noRanks} />
      ) : (
        <Text size="message" center style={styles.prize}>
          {`${firstWin} `}
          <Text size="message" weight="bold" style={styles.premium}>
            {premium}
          </Text>
          {` ${and} `}
          <Text size="message" weight="bold" style={styles.gigs}>
            700 Doro
          </Text>
        </Text>
      )}
    </GameHome>
  );
}

const styles = StyleSheet.create({
  prize: { maxWidth: 340, paddingTop: 24, paddingHorizontal: 16, lineHeight: 24 },
  premium: { color: 'rgb(255,196,150)' },
  gigs: { color: 'rgb(131,207,227)' },
});
