import { useEffect, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { keptParty } from '../../shared/ask/keptParties';
import { useAwake } from '../../shared/basics/useAwake';
import { isMe } from '../../shared/net/session';
import type { ScreenProps } from '../../shared/open/names';
import { closeSheet, openSheet } from '../../shared/open/openSheet';
import { useInFront } from '../../shared/open/useInFront';
import type { CurrentLive } from '../../shared/state/live';
import { dispatch, useStore } from '../../shared/state/store';
import { Announced } from '../../shared/ui/Announced';
import { KeyboardSpace, useKeyboardShown } from '../../shared/ui/KeyboardSpace';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useHeard } from '../../shared/ui/useHeard';
import { useTexts } from '../../shared/words/texts';
import { currentLive, setLive } from '../live';
import { LivePolls, LiveRoom, Lobby } from '../texts';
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
  // With nobody to hear, an iPhone sleeps in the dark, and the live would end before anybody has come.
  useAwake(live?.dataUsers.length === 1);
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
  useLives(true, ({ statusPage, hasAlreadyPopup }) => {
    if (statusPage === 0) {
      showToast(closed);
      // Whoever is in already stays in, and needs this screen to be silent or to leave.
      if (!currentLive()?.dataUsers.length) setLive(null);
    } else if (!hasAlreadyPopup) openSheet('modalWelcomeLive');
  });

  return (
    <LiveGround>
      {live && (
        <KeyboardSpace style={styles.page}>
          {live.dataUsers.length ? (
            <Inside live={live} overGame={overGame} />
          ) : (
            <>
              <Head live={live} overGame={overGame} size="full" />
              <Arriving />
            </>
          )}
        </KeyboardSpace>
      )}
      <Gift />
    </LiveGround>
  );
}

function Arriving() {
  const { connexion } = useTexts(LiveRoom);
  return (
    <Announced role="status" style={styles.arriving}>
      <Text size="heading">{connexion}</Text>
      <Spinner size={36} color="white" />
    </Announced>
  );
}

const mostCameras = 4;
/** What is written may lie over the feet of these, but not over a second row. */
const inOneRow = 2;
/** A page that is lower than this can't hold all: a small phone's, or what a keyboard leaves. */
const ample = 700;

/**
 * Faces, an open poll, the microphone and the field are always there. Where they need the room, the rest
 * makes way: what is written, those without a camera, games.
 */
function Inside({ live, overGame }: { live: CurrentLive; overGame: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [isAmple, setAmple] = useState(window.height >= ample);
  const isTyping = useKeyboardShown() && !isAmple;
  const [openedPoll, setOpenedPoll] = useState<string | null>(null);
  const { dataUsers, dataUsersAdmin, userHostRoom, mutedUsers, cameraSide, poll } = live;
  const stage = { userHostRoom, mutedUsers, cameraSide };
  const votes = poll !== null && poll.id === openedPoll;
  const users = [...dataUsers, ...dataUsersAdmin];
  const unseen = users.filter(({ cameraStatus }) => !cameraStatus);
  const seen = users.filter(({ cameraStatus }) => cameraStatus);
  const isFilmed = seen.length > 0 && seen.length <= mostCameras;
  const isBehind = isFilmed && seen.length <= inOneRow && isAmple && !votes;
  const hasRoom = isAmple || !(isTyping || votes);
  const waits =
    isMe(userHostRoom) && !isTyping && live.dataUsersAsk.length + live.usersAskedJoin.length > 0;
  const texts = useTexts(LiveRoom);
  const { by } = useTexts(LivePolls);
  const host = dataUsers.find(({ idUser }) => idUser === userHostRoom);
  useHeard(userHostRoom, () => host && `${host.pseudo}, ${texts.host}`);
  useHeard(poll?.id, () => poll && `${by} ${poll.pseudo}, ${poll.subject}`);
  const showsChat = isAmple ? !votes || !(isFilmed || waits) : !(votes || waits);

  return (
    <View
      onLayout={({ nativeEvent }) => setAmple(nativeEvent.layout.height >= ample)}
      style={styles.page}
    >
      <Head live={live} overGame={overGame} size={isTyping ? 'none' : isAmple ? 'full' : 'small'} />
      {poll && (
        <Poll
          poll={poll}
          isOpen={votes}
          onToggle={() => setOpenedPoll(votes ? null : poll.id)}
          isTight={!isAmple}
        />
      )}
      {hasRoom && !overGame && <Invitations live={live} />}
      {hasRoom && !overGame && <Parties live={live} />}
      {hasRoom && isFilmed && <Strip live={stage} users={unseen} />}
      <View style={styles.stage}>
        <View style={isBehind ? StyleSheet.absoluteFill : styles.faces}>
          <View style={StyleSheet.absoluteFill}>
            {isFilmed ? <Cameras live={stage} users={seen} /> : <Grid live={stage} users={users} />}
          </View>
        </View>
        {isBehind && <Gradient colors={shade} style={[styles.shade, { height: 390 + bottom }]} />}
        <View style={!isBehind && styles.foot}>
          {waits && <Requests live={live} />}
          {showsChat && <Chat live={live} />}
          <Dock live={live} overGame={overGame} isTyping={isTyping} />
        </View>
      </View>
    </View>
  );
}

const shade = ['rgba(50,0,45,0)', 'rgba(50,0,45,.9)'] as const;
const styles = StyleSheet.create({
  page: { flex: 1 },
  arriving: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  // An open poll is scrolled before faces are cut.
  stage: { flexGrow: 1, justifyContent: 'flex-end' },
  faces: { flex: 1, minHeight: 90 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  foot: {
    borderTopWidth: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderColor: 'rgba(255,255,255,.2)',
  },
});
