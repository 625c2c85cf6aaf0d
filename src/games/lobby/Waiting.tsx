import { StyleSheet, View } from 'react-native';
import { Button } from '../../shared/ui/Button';
import { disc } from '../../shared/ui/disc';
import { Dots } from '../../shared/ui/Dots';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { GameWords } from '../../shared/words/games';
import { useTexts } from '../../shared/words/texts';
import { games } from '../../shared/ui/games';
import { deep } from '../colors';
import { GameSettings } from './GameSettings';
import type { Lobby, LobbyEvent } from './lobby';
import { teamTrouble } from './lobby';
import { LaunchingPill } from './Panel';
import { TovreGameInvit } from './texts';

export interface LobbyProps {
  lobby: Lobby;
  tell: (event: LobbyEvent) => void;
}

/** Two who wait for each other: the host for the only one they have invited, or a guest for the host. */
export function Waiting(props: LobbyProps) {
  return (
    <View style={styles.page}>
      {props.lobby.isHost ? <Opponent {...props} /> : <Host {...props} />}
    </View>
  );
}

function Host({ lobby }: LobbyProps) {
  const words = useTexts(TovreGameInvit);
  const { host, partySettings } = lobby;
  const trouble = teamTrouble(lobby);
  if (!host.pseudo) return <Spinner size={44} color="white" />;
  return (
    <>
      <Person picture={host.profile_img} pseudo={host.pseudo} name={host.nom} />
      <Text size="dialog" center>
        {host.pseudo} {words.host}
      </Text>
      <Dots size={12} />
      {partySettings && <GameSettings settings={partySettings} />}
      <Text size="message" center color="quiet">
        {trouble ? words[trouble] : `${words.dontLeave} ${host.pseudo} ${words.willLaunch}`}
      </Text>
    </>
  );
}

function Opponent({ lobby, tell }: LobbyProps) {
  const words = useTexts(TovreGameInvit);
  const { dontLeaveCancel } = useTexts(GameWords);
  const { idUser: id, pseudo, profileImg, isPresent } = lobby.players[1]!;
  const color = deep(games[lobby.game].color);
  return (
    <>
      <Person picture={profileImg} pseudo={pseudo} isPresent={isPresent} />
      <View style={styles.words}>
        <Text size="dialog" role="status" center>
          {isPresent ? `${pseudo} ${words.isActive}` : `${words.inWaiting} ${pseudo}`}
        </Text>
        {!isPresent && <Dots size={12} />}
        <Text size="message" center color="quiet">
          {isPresent ? words.launchPartyDesc : dontLeaveCancel}
        </Text>
      </View>
      <View style={styles.action}>
        {lobby.stage !== 'open' ? (
          <LaunchingPill />
        ) : isPresent ? (
          <View style={styles.halo}>
            <Motion motion="pulse" style={styles.wave} />
            <Squeeze onPress={() => tell({ type: 'launch' })} style={styles.disc}>
              <Text size="heading" style={{ color }}>
                {words.launch2}
              </Text>
            </Squeeze>
          </View>
        ) : (
          <Button
            color="rgba(0,0,0,.24)"
            label={words.cancelInvit2}
            onPress={() => tell({ type: 'cancel', id })}
          />
        )}
      </View>
    </>
  );
}

interface PersonProps {
  picture: string;
  pseudo: string;
  name?: string;
  isPresent?: boolean;
}

function Person({ picture, pseudo, name, isPresent }: PersonProps) {
  return (
    <View style={styles.person}>
      <View>
        <Face picture={picture} size={80} />
        {isPresent && <View style={styles.online} />}
      </View>
      <View style={styles.names}>
        <Text size="dialog" numberOfLines={1}>
          {name || pseudo}
        </Text>
        {!!name && <Text color="quiet" numberOfLines={1}>{`@${pseudo}`}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  person: { ...inRow(16), maxWidth: '100%' },
  names: { flexShrink: 1 },
  online: {
    ...disc(18),
    position: 'absolute',
    right: 2,
    bottom: 2,
    borderWidth: 3,
    borderColor: 'rgba(0,0,0,.5)',
    backgroundColor: 'rgb(17, 161, 37)',
  },
  words: { alignItems: 'center', gap: 6 },
  action: { height: 190, alignItems: 'center', justifyContent: 'center' },
  halo: { ...disc(190), backgroundColor: 'rgba(255,255,255,.05)' },
  wave: { ...disc(135), position: 'absolute', backgroundColor: 'rgba(255,255,255,.2)' },
  disc: {
    ...disc(100),
    backgroundColor: 'white',
    boxShadow: '0px 4px 20px rgba(0,0,0,.4)',
  },
});
