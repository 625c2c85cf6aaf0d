import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import type { LiveGame } from '../games';
import { games } from '../games';
import { LiveGames } from '../texts';

/** What the whole room can do together. */
export default function Games() {
  const texts = useTexts(LiveGames);
  const { borderColor } = useColors();
  const { close, replace } = useSheet();
  /** Veva alone can be played with or without teams. */
  const [isChoosing, setChoosing] = useState(false);
  const tile = [styles.tile, { backgroundColor: borderColor }];

  function play({ key }: LiveGame) {
    if (key === 'veva') return setChoosing(true);
    close();
    // These have choices of their own to make first.
    if (key === 'bac') return pushScreen('Baccalaureat');
    if (key === 'quizz') return pushScreen('QuizzCommunity', { selectToPlayInLive: true });
    openLobby(key, key === 'vovuvoraded' ? 2 : 1);
  }
  function openLobby(typeContent: LiveGame['key'], partyType: number) {
    close();
    pushScreen('TovreGameInvit', { typeContent, isHost: true, withLive: true, partyType });
  }

  return (
    <SheetPanel title={texts.title} text={texts.playDesc}>
      <View style={styles.tiles}>
        <Squeeze onPress={() => replace('modalLiveCreatePoll')} style={tile}>
          <Icon name="poll" size={44} color="mainTextColor" />
          <Text size="name">{texts.poll}</Text>
        </Squeeze>
        {games.map((game) =>
          game.key === 'veva' && isChoosing ? (
            <View key={game.key} role="group" aria-label={game.name} style={tile}>
              {texts.ways.split('|').map((way, place) => (
                <Button key={way} small label={way} onPress={() => openLobby('veva', place + 1)} />
              ))}
            </View>
          ) : (
            <Squeeze key={game.key} onPress={() => play(game)} style={tile}>
              <Picture name={game.logo} size={44} />
              <Text size="name" center>
                {game.name}
              </Text>
            </Squeeze>
          ),
        )}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 5 },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    minHeight: 104,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 15,
  },
});
