import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { pushScreen } from '../../shared/open/navigation';
import { useTogether } from '../../shared/state/apart';
import type { CurrentLive } from '../../shared/state/live';
import { Button } from '../../shared/ui/Button';
import { Calm } from '../../shared/ui/Calm';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { isSeen } from '../actions';
import { openToRoom } from '../games';
import { changeLive } from '../live';
import { isMe } from '../../shared/net/session';
import { LiveGames } from '../texts';

/** Games to which somebody of the room invites all of it. */
export function Invitations({ live }: { live: CurrentLive }) {
  const { accept, refuse } = useTexts(Main);
  const { invites } = useTexts(LiveGames);
  const lobbies = useTogether(live.lobbyGames).filter(({ idUser }) => !isMe(idUser));
  if (!lobbies.length) return null;

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {lobbies.map(({ idUser, pseudoUser, profileImgUser, game, title }) => (
        <Motion key={idUser} motion="drop" style={styles.card}>
          <View style={styles.who}>
            <Face picture={profileImgUser} size={30} />
            <Text style={styles.words}>{`${pseudoUser} ${invites} ${title}`}</Text>
          </View>
          <View style={styles.who}>
            <Button
              small
              label={accept}
              onPress={() => {
                const known = openToRoom.find((key) => key === game);
                // Only who is seen in the room is let into the game's lobby.
                if (!known || !isSeen()) return;
                pushScreen('TovreGameInvit', {
                  typeContent: known,
                  hasBeenInvited: true,
                  idElseUser: idUser,
                  withLive: true,
                });
              }}
            />
            <Button
              small
              kind="second"
              label={refuse}
              onPress={() =>
                changeLive(({ lobbyGames, refusedGames }) => ({
                  lobbyGames: lobbyGames.filter((lobby) => lobby.idUser !== idUser),
                  refusedGames: [...refusedGames, { idUser, title }],
                }))
              }
            />
          </View>
        </Motion>
      ))}
      <Calm first after={lobbies.map(({ idUser }) => idUser).join()} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  cards: { gap: 10, paddingHorizontal: 10, paddingTop: 8 },
  card: { width: 280, gap: 8, padding: 10, borderRadius: 15, backgroundColor: 'rgba(84,0,92,.7)' },
  who: inRow(8),
  words: { flex: 1 },
});
