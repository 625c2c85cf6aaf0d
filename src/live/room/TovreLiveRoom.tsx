import { useEffect } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { keptParty } from '../../shared/ask/keptParties';
import { isMe } from '../../shared/net/session';
import type { ScreenProps } from '../../shared/open/names';
import { closeSheet, openSheet } from '../../shared/open/openSheet';
import { useInFront } from '../../shared/open/useInFront';
import type { CurrentLive } from '../../shared/state/live';
import { dispatch, useStore } from '../../shared/state/store';
import { KeyboardSpace } from '../../shared/ui/KeyboardSpace';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { currentLive, setLive } from '../live';
import { LiveRoom, Lobby } from '../texts';
import { useLives } from '../useLives';
import { Chat } from './Chat';
import { Dock } from './Dock';
import { Gift } from './Gift';
import { Head } from './Head';
import { Invitations } from './Invitations';
import { LiveGround } from './LiveGround';
import { Parties } from './Parties';
import { Poll } from './Poll';
import { useReactions } from './reactions';
import { Requests } from './Requests';
import { Cameras, Grid, Strip } from './Stage';

/** The live that the member is in. It goes on without this screen, too. */
export default function TovreLiveRoom({ route, navigation }: ScreenProps<'TovreLiveRoom'>) {
  const live = useStore((state) => state.tovreLiveReducer.currentLiveData);
  const { closed } = useTexts(Lobby);
  const overGame = route.params?.fromGameOpened === true;
  const inFront = useInFront();
  const isOver = !live;
  useEffect(() => {
    // A page that was loaded anew may yet have to take up the live that goes on.
    if (!isOver || !inFront || currentLive() || keptParty('live')) return;
    // Nothing of it is left to choose, to buy or to ask.
    closeSheet();
    navigation.goBack();
  }, [isOver, inFront, navigation]);
  useEffect(() => {
    const readAll = () => dispatch({ type: 'SET_LIVE_CHAT_GAME', value: 0 });
    readAll();
    return readAll;
  }, []);
  useReactions();
  // Whoever comes by another way than the lobby.
  useLives(({ statusPage, hasAlreadyPopup }) => {
    if (statusPage === 0) {
      setLive(null);
      showToast(closed);
    } else if (!hasAlreadyPopup) openSheet('modalWelcomeLive');
  });

  return (
    <LiveGround>
      {live && (
        <KeyboardSpace style={styles.page}>
          <Head live={live} overGame={overGame} />
          {live.dataUsers.length ? <Inside live={live} overGame={overGame} /> : <Arriving />}
        </KeyboardSpace>
      )}
      <Gift />
    </LiveGround>
  );
}

function Arriving() {
  const { connexion } = useTexts(LiveRoom);
  return (
    <View role="status" style={styles.arriving}>
      <Text size="heading">{connexion}</Text>
      <Spinner size={36} color="white" />
    </View>
  );
}

const mostCameras = 4;
/** What is written may lie over the feet of these, but not over a second row. */
const inOneRow = 2;

function Inside({ live, overGame }: { live: CurrentLive; overGame: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const { dataUsers, dataUsersAdmin, userHostRoom } = live;
  const users = [...dataUsers, ...dataUsersAdmin];
  const unseen = users.filter(({ cameraStatus }) => !cameraStatus);
  const seen = users.filter(({ cameraStatus }) => cameraStatus);
  const isFilmed = seen.length > 0 && seen.length <= mostCameras;
  const { height } = useWindowDimensions();
  const waits = isMe(userHostRoom) && live.dataUsersAsk.length + live.usersAskedJoin.length > 0;
  // On a small phone, whoever waits for the host comes before what is written.
  const foot = (
    <View>
      {waits && <Requests live={live} />}
      {(!waits || height >= 700) && <Chat live={live} />}
      <Dock live={live} overGame={overGame} />
    </View>
  );

  return (
    <>
      {live.poll && <Poll poll={live.poll} />}
      <Invitations live={live} overGame={overGame} />
      {!overGame && <Parties live={live} />}
      {isFilmed && <Strip live={live} users={unseen} />}
      {isFilmed && seen.length <= inOneRow ? (
        <View style={styles.filmed}>
          <Cameras live={live} users={seen} />
          <Gradient colors={shade} style={[styles.shade, { height: 390 + bottom }]} />
          {foot}
        </View>
      ) : (
        <>
          {isFilmed ? (
            <View style={styles.page}>
              <Cameras live={live} users={seen} />
            </View>
          ) : (
            <Grid live={live} users={users} />
          )}
          <View style={styles.foot}>{foot}</View>
        </>
      )}
    </>
  );
}

const shade = ['rgba(50,0,45,0)', 'rgba(50,0,45,.9)'] as const;
const styles = StyleSheet.create({
  page: { flex: 1 },
  arriving: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  filmed: { flex: 1, justifyContent: 'flex-end' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  foot: {
    borderTopWidth: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderColor: 'rgba(255,255,255,.2)',
  },
});
