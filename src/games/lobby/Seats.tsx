import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { Dots } from '../../shared/ui/Dots';
import { Face } from '../../shared/ui/Face';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { LobbyPlayer } from '../handOver';
import type { Lobby } from './lobby';
import { paired, seatsOf } from './lobby';
import { TovreGameInvit } from './texts';

interface SeatsProps {
  lobby: Lobby;
  color: string;
  isLow: boolean;
}

/** Who is there, who is still to come, and what is free. */
export function Seats({ lobby, color, isLow }: SeatsProps) {
  const { freeSeat, invited, present } = useTexts(TovreGameInvit);
  const players = paired(lobby.players);
  const labels = players.map(
    ({ pseudo, isPresent }) => `${pseudo}, ${isPresent ? present : invited}`,
  );
  const seats = Math.max(seatsOf(lobby), players.length);
  const size = isLow || seats > 6 ? 36 : 45;
  const columns = seats > 6 ? 5 : isLow ? seats : seats > 4 ? 3 : 2;
  return (
    <View role="list" style={styles.seats}>
      {Array.from({ length: seats }, (_, place) => (
        <View
          key={place}
          accessible
          role="listitem"
          aria-label={labels[place] ?? freeSeat}
          style={[styles.place, { width: `${100 / columns}%` }]}
        >
          <Seat player={players[place]} isHost={place === 0} size={size} color={color} />
        </View>
      ))}
    </View>
  );
}

interface SeatProps {
  player: LobbyPlayer | undefined;
  isHost: boolean;
  size: number;
  color: string;
}

function Seat({ player, isHost, size, color }: SeatProps) {
  if (!player) {
    return (
      <View style={[styles.free, disc(size)]}>
        <Dots size={5} />
      </View>
    );
  }
  const { profileImg, isPresent, team } = player;
  return (
    <View style={!isPresent && styles.coming}>
      <Face picture={profileImg} size={size} />
      {(!isHost || team !== '') && (
        <View style={[styles.badge, { backgroundColor: color }]}>
          {team ? (
            <Text size="date" weight="bold">
              {team}
            </Text>
          ) : (
            <Icon name={isPresent ? 'check-bold' : 'dots-horizontal'} size={12} color="white" />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  seats: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 14 },
  place: { alignItems: 'center' },
  free: { backgroundColor: 'rgba(255,255,255,.2)' },
  coming: { opacity: 0.5 },
  badge: {
    position: 'absolute',
    right: -6,
    bottom: -4,
    ...disc(21),
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,.6)',
  },
});
