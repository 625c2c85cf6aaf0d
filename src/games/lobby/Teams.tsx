import { StyleSheet, View } from 'react-native';
import { isMe } from '../../shared/net/session';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { paired, presentIn, teamSize, teamsOf } from './lobby';
import { TovreGameInvit } from './texts';
import type { LobbyProps } from './Waiting';

/** Who will play with whom. Each player takes a team with room, or leaves theirs by a second touch. */
export function Teams({ lobby, tell }: LobbyProps) {
  const { chooseTeam, team: word, freeSeat } = useTexts(TovreGameInvit);
  const present = presentIn({ ...lobby, players: paired(lobby.players) });
  return (
    <View style={styles.page}>
      <Text size="option">{chooseTeam}</Text>
      <View style={styles.teams}>
        {teamsOf(lobby.game).map((team) => {
          const members = present.filter((player) => player.team === team);
          const isOwn = members.some(({ idUser }) => isMe(idUser));
          const isFull = !isOwn && members.length >= teamSize;
          const names = members.map(({ pseudo }) => pseudo).join(', ') || freeSeat;
          return (
            <Squeeze
              key={team}
              accessibilityLabel={`${word} ${team} : ${names}`}
              aria-pressed={isOwn}
              disabled={isFull}
              onPress={() => tell({ type: 'choose', team: isOwn ? '' : team })}
              style={[styles.team, isOwn && styles.own, isFull && styles.full]}
            >
              <Text size="button" style={isOwn && styles.ink}>
                {team}
              </Text>
              <View style={styles.members}>
                {Array.from({ length: Math.max(teamSize, members.length) }, (_, place) => (
                  <View key={place} style={[styles.place, isOwn && styles.ownPlace]}>
                    {members[place] && <Face picture={members[place].profileImg} size={26} />}
                  </View>
                ))}
              </View>
            </Squeeze>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 10 },
  teams: { flexDirection: 'row', gap: 8 },
  team: {
    ...inRow(7),
    height: 44,
    paddingLeft: 12,
    paddingRight: 8,
    borderRadius: 22,
    backgroundColor: 'rgba(255,255,255,.2)',
  },
  own: { backgroundColor: 'white' },
  ink: { color: 'black' },
  full: { opacity: 0.5 },
  members: { flexDirection: 'row', gap: 2 },
  place: { width: 26, height: 26, borderRadius: 13, backgroundColor: 'rgba(255,255,255,.2)' },
  ownPlace: { backgroundColor: 'rgba(0,0,0,.12)' },
});
