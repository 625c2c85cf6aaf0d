import { StyleSheet, View } from 'react-native';
import { useSteps } from '../../shared/basics/useSteps';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Moving } from '../../shared/ui/Moving';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { games } from '../../shared/ui/games';
import type { Player } from '../handOver';
import type { Room, RoomFrame } from './game';

/** The logo grows, then the players come in. */
const moments = [50, 1000];

/** Everybody sees with whom they are about to play. */
export function Opening<Table>({ game, room }: { game: RoomFrame<Table>; room: Room<Table> }) {
  const { letsGo } = useTexts(Main);
  const step = useSteps(moments);
  return (
    <View style={styles.page}>
      <Text role="status" size="title" style={{ opacity: step < 2 ? 0 : 1 }}>
        {letsGo}
      </Text>
      <Moving over={500} pace="springy" style={{ transform: [{ scale: step === 0 ? 0.1 : 1 }] }}>
        <Picture name={games[game.key].logo} size={150} />
      </Moving>
      <Players of={step === 2 ? room.playersInfos : []} />
    </View>
  );
}

/** Side by side, as they come in. */
export function Players({ of }: { of: readonly Player[] }) {
  return (
    <View style={styles.players}>
      {of.map(({ idUser, pseudo, profileImg }) => (
        <Motion key={idUser} motion="rise" style={styles.player}>
          <Face picture={profileImg} size={55} />
          <Text size="counter" numberOfLines={1}>
            {pseudo}
          </Text>
        </Motion>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 32 },
  players: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 14,
    minHeight: 80,
    paddingHorizontal: 16,
  },
  player: { alignItems: 'center', gap: 4, width: 76 },
});
