import { StyleSheet, View } from 'react-native';
import { isMe } from '../../shared/net/session';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { teamsOf } from './lobby';
import { TovreGameInvit } from './texts';
import type { LobbyProps } from './Waiting';

/** Each player takes a team, or leaves it by a second touch. */
export function Teams({ lobby, tell }: LobbyProps) {
  const { chooseTeam, team: word } = useTexts(TovreGameInvit);
  const own = lobby.players.find(({ idUser }) => isMe(idUser))?.team;
  return (
    <View style={styles.teams}>
      <Text size="option">{chooseTeam}</Text>
      {teamsOf(lobby.game).map((team) => (
        <Squeeze
          key={team}
          accessibilityLabel={`${word} ${team}`}
          aria-pressed={own === team}
          onPress={() => tell({ type: 'choose', team: own === team ? '' : team })}
          style={[styles.team, own === team && styles.own]}
        >
          <Text size="button" style={own === team && styles.ink}>
            {team}
          </Text>
        </Squeeze>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  teams: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  team: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,.2)',
  },
  own: { backgroundColor: 'white' },
  ink: { color: 'black' },
});
