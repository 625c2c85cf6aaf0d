import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Room } from '../room/game';
import { Hearts } from './Hearts';
import type { Veva } from './rules';
import * as texts from './texts';

/** Between two rounds: who has won the last one, and how many hearts everybody has left. */
export function RoundWinner({ room }: { room: Room<Veva> }) {
  const words = useTexts(texts.Veva);
  const { and } = useTexts(Main);
  const { fighters } = room.table;
  const first = fighters.find(({ dead }) => !dead);
  const players = room.playersInfos.flatMap((player) => {
    const fighter = fighters.find(({ idUser }) => idUser === player.idUser);
    return fighter ? [{ ...player, ...fighter, hasWon: fighter.playerNB === first?.playerNB }] : [];
  });
  const winners = players.filter(({ hasWon }) => hasWon);
  const names = winners.map(({ pseudo }) => pseudo).join(` ${and} `);
  const team = winners.length > 1 ? `${words.teamsOf} ` : '';
  return (
    <Motion motion="fade" role="alert" style={styles.veil}>
      <View style={styles.row}>
        {winners.map((player) => (
          <Motion key={player.idUser} motion="grow" style={styles.player}>
            <Face picture={player.profileImg} size={85} />
            <Hearts lives={player.lives} size={24} />
          </Motion>
        ))}
      </View>
      <Text size="screen" center>
        {first ? `${team}${names} ${words.wonRound}` : words.nobody}
      </Text>
      <View style={styles.row}>
        {players
          .filter(({ hasWon }) => !hasWon)
          .map((player) => (
            <View key={player.idUser} style={styles.player}>
              <Face picture={player.profileImg} size={50} />
              <Text numberOfLines={1}>{player.pseudo}</Text>
              <Hearts lives={player.lives} size={15} />
            </View>
          ))}
      </View>
      <Text center>{room.isSpectator ? words.nextRound1 : words.nextRound2}</Text>
    </Motion>
  );
}

const styles = StyleSheet.create({
  // Over the whole screen; the cross behind it can be pressed all the same.
  veil: {
    position: 'absolute',
    top: -150,
    bottom: -100,
    left: 0,
    right: 0,
    pointerEvents: 'none',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: 'rgba(0,0,0,.7)',
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 20 },
  player: { alignItems: 'center', gap: 6, maxWidth: 100 },
});
