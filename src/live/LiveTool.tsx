import { games, placedGames } from '../shared/ui/games';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isMe } from '../shared/net/session';
import { useScreenInFront } from '../shared/open/useInFront';
import type { CurrentLive } from '../shared/state/live';
import { useStore } from '../shared/state/store';
import { Above } from '../shared/ui/Above';
import { Calm } from '../shared/ui/Calm';
import { Face } from '../shared/ui/Face';
import { inRow } from '../shared/ui/inRow';
import { Motion } from '../shared/ui/Motion';
import { OnColor } from '../shared/ui/OnColor';
import { RoundButton } from '../shared/ui/RoundButton';
import { Text } from '../shared/ui/Text';
import { Main } from '../shared/words/common';
import { useTexts } from '../shared/words/texts';
import { answerAsker } from './actions';
import { LiveRoom } from './texts';

/** While the host plays, whoever asks to speak in their live needn't wait for the end of the game. */
export function LiveTool() {
  const live = useStore((state) => state.tovreLiveReducer.currentLiveData);
  const screen = useScreenInFront();
  // Who asks later doesn't take their place under the host's finger.
  const first = live?.dataUsersAsk.at(-1);
  if (!live || !first || !isMe(live.userHostRoom) || !gameScreens.includes(screen)) return null;
  return (
    <Above>
      <OnColor>
        <Asker {...first} />
      </OnColor>
    </Above>
  );
}

const gameScreens: readonly (string | undefined)[] = [...placedGames, 'bac' as const].map(
  (key) => games[key].screen,
);

function Asker({ idUser, pseudo, profile_img }: CurrentLive['dataUsersAsk'][number]) {
  const { accept, refuse } = useTexts(Main);
  const { gameRequest } = useTexts(LiveRoom);
  const { top } = useSafeAreaInsets();
  return (
    <Motion motion="drop" role="alert" style={[styles.bar, { top: top + header }]}>
      <Face picture={profile_img} size={34} />
      <View style={styles.words}>
        <Text size="date" maxFontSizeMultiplier={1} numberOfLines={1}>
          {gameRequest}
        </Text>
        <Text size="name" maxFontSizeMultiplier={1.2} numberOfLines={1}>
          {pseudo}
        </Text>
      </View>
      <RoundButton
        icon="check-bold"
        label={`${accept} ${pseudo}`}
        color="white"
        ground="gradient"
        onPress={() => answerAsker(idUser, 1)}
      />
      <RoundButton
        icon="close-thick"
        label={`${refuse} ${pseudo}`}
        color="white"
        ground="shade"
        onPress={() => answerAsker(idUser, 0)}
      />
      <Calm first after={idUser} />
    </Motion>
  );
}

/** The way out of a game, its time and its chat stay free. */
const header = 50;
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 10,
    right: 10,
    ...inRow(8),
    height: 50,
    paddingLeft: 8,
    paddingRight: 3,
    borderRadius: 25,
    backgroundColor: 'rgb(110,0,79)',
  },
  words: { flex: 1 },
});
