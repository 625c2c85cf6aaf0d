import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../shared/open/names';
import { useHeader } from '../../shared/stack/useHeader';
import { headerHeight } from '../../shared/ui/headerHeight';
import { KeyboardSpace } from '../../shared/ui/KeyboardSpace';
import { OnColor } from '../../shared/ui/OnColor';
import { Orbs } from '../../shared/ui/Orbs';
import { Reconnecting } from '../../shared/ui/Reconnecting';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { games } from '../../shared/ui/games';
import { deep } from '../colors';
import { useBars } from '../../shared/ui/useBars';
import { Choice } from './Choice';
import { isForTwo } from './lobby';
import { Panel } from './Panel';
import { TovreGameInvit as texts } from './texts';
import { useLobby } from './useLobby';
import { Waiting } from './Waiting';

/** Where a member gathers friends for a game, or waits for the one who has invited them. */
export default function TovreGameInvit({ route }: ScreenProps<'TovreGameInvit'>) {
  const { typeContent, withLive } = route.params;
  const words = useTexts(texts);
  const colors = useColors();
  const { top } = useSafeAreaInsets();
  const [lobby, tell] = useLobby(route.params);
  // A host sees whom to invite, unless the only other player is.
  const isWaiting = !lobby.isHost || (isForTwo(lobby) && lobby.players.length > 1);
  const color = deep(games[typeContent].color);
  useBars(isWaiting ? color : null);
  useHeader({
    title: withLive ? `${words.title} Live` : words.title,
    tint: isWaiting ? 'white' : colors.secondTextColor,
  });

  return (
    <KeyboardSpace
      style={[
        styles.fill,
        { paddingTop: top + headerHeight },
        { backgroundColor: isWaiting ? color : colors.backgroundColor },
      ]}
    >
      {isWaiting && <Orbs on="game" />}
      <View style={styles.fill}>
        {isWaiting ? (
          <OnColor>
            <Waiting lobby={lobby} tell={tell} />
            <Panel lobby={lobby} tell={tell} />
          </OnColor>
        ) : (
          <Choice lobby={lobby} tell={tell} />
        )}
        <Reconnecting covers isSure={!lobby.isReconnecting} />
      </View>
    </KeyboardSpace>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
