import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { clock } from '../../shared/basics/time';
import { useNow } from '../../shared/basics/useNow';
import { useConnected } from '../../shared/ask/appSocket';
import { isMe } from '../../shared/net/session';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import type { CurrentLive } from '../../shared/state/live';
import { useStore } from '../../shared/state/store';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { isSeen, leaveLive } from '../actions';
import { LiveRoom } from '../texts';

/** What the live is about, who is there, and the ways out: of the screen, or of the live. */
export function Head({ live, overGame }: { live: CurrentLive; overGame: boolean }) {
  const texts = useTexts(LiveRoom);
  const { leave } = useTexts(Main);
  const { goBack } = useNavigation();
  const { top } = useSafeAreaInsets();
  const isConnected = useConnected();
  const isStaff = useStore((state) => state.profileUpdate.userStatus > 0);

  return (
    <View style={[styles.head, { paddingTop: top + 4 }]}>
      <View style={styles.row}>
        {!overGame && (
          <RoundButton
            icon="chevron-down"
            size={30}
            label={texts.reduce}
            color="white"
            onPress={goBack}
          />
        )}
        <Text role="heading" size="screen" style={styles.fill}>
          TovreLive
        </Text>
        {live.liveStatus === 1 && (
          <View role="img" aria-label={texts.privateRoom}>
            <Icon name="lock" size={20} color="white" />
          </View>
        )}
        {isStaff && (
          <RoundButton
            icon="gavel"
            label={texts.staffTools}
            color="white"
            onPress={() => openSheet('modalAdminLive')}
          />
        )}
        <Squeeze
          onPress={overGame ? goBack : () => leaveRoom(live, texts)}
          style={[styles.pill, styles.pale]}
        >
          <Text weight="semi">{overGame ? texts.backToGame : leave}</Text>
        </Squeeze>
      </View>
      {live.dataUsers.length > 0 && <About live={live} />}
      {!isConnected && (
        <Text role="status" weight="semi" center style={styles.lost}>
          {`⚠️ ${texts.connectionPB}`}
        </Text>
      )}
    </View>
  );
}

/** A host is asked first: the live ends for everybody. */
function leaveRoom(live: CurrentLive, texts: Record<keyof typeof LiveRoom.FR, string>): void {
  if (!isMe(live.userHostRoom)) return leaveLive();
  openSheet('modalLeavePrevent', {
    title: texts.leaveLiveDesc,
    text: texts.leaveLive,
    stay: { label: texts.continue },
    leave: leaveLive,
  });
}

function About({ live }: { live: CurrentLive }) {
  const texts = useTexts(LiveRoom);
  const language = useLanguage();
  const { subject, roomID, dataUsers, userHostRoom, date } = live;
  const host = dataUsers.find(({ idUser }) => idUser === userHostRoom);
  const count = dataUsers.length;
  return (
    <View style={[styles.row, styles.about]}>
      <View style={styles.fill}>
        <Text size="heading" numberOfLines={2}>
          {subject}
        </Text>
        <Elapsed since={date} />
      </View>
      <Squeeze
        onPress={() => {
          if (!isSeen()) return;
          pushScreen('ContentShare', {
            title: texts.inviteTitle,
            invitLive: true,
            roomID,
            roomPseudo: host?.pseudo ?? '',
            subject,
          });
        }}
        style={[styles.pill, styles.bright]}
      >
        <Text weight="bold" style={styles.ink}>{`+ ${texts.invite}`}</Text>
      </Squeeze>
      <View role="img" aria-label={counted(count, texts.people, language)} style={styles.count}>
        <Icon name="account-group" size={24} color="white" />
        <Text size="heading">{count}</Text>
      </View>
    </View>
  );
}

function Elapsed({ since }: { since: number | null }) {
  const now = useNow(1000);
  return (
    <View role="timer" style={styles.time}>
      <View style={styles.dot} />
      <Text size="counter">{clock(Math.max(0, now - (since ?? now)))}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: 10, paddingBottom: 8, backgroundColor: 'rgb(160,25,37)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48 },
  fill: { flex: 1 },
  about: { paddingLeft: 6 },
  pill: { height: 40, paddingHorizontal: 16, borderRadius: 20, justifyContent: 'center' },
  pale: { backgroundColor: 'rgba(255,255,255,.17)' },
  bright: { backgroundColor: 'white' },
  ink: { color: 'rgb(140,0,70)' },
  count: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 4 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'white' },
  lost: { paddingVertical: 4 },
});
