import { StackActions, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { sendToAll } from '../../shared/ask/appSocket';
import { useRequest } from '../../shared/ask/useRequest';
import { canBeHeard } from '../../shared/media/ownMedia';
import { useUnsentText } from '../../shared/media/unsent';
import { session } from '../../shared/net/session';
import { id, record } from '../../shared/net/shapes';
import { useNavigation } from '../../shared/open/navigation';
import { useSheet } from '../../shared/open/openSheet';
import { gradeIn } from '../../shared/state/grades';
import { getState, useStore } from '../../shared/state/store';
import { Button } from '../../shared/ui/Button';
import { CheckRow } from '../../shared/ui/CheckRow';
import { disc } from '../../shared/ui/disc';
import { Field } from '../../shared/ui/Field';
import { Icon } from '../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { liveGradient, useColors } from '../../shared/ui/theme';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { currentLive, enterRoom, isFree } from '../live';
import { Lobby } from '../texts';

const Made = record({ roomID: id });
const longest = 70;

/** Opens a room of the member's own. */
export default function Create() {
  const texts = useTexts(Lobby);
  const { public: open } = useTexts(Main);
  const { busy } = useSheet();
  const navigation = useNavigation();
  const { key } = useRoute();
  const isVIP = useStore(gradeIn) === 'vip';
  const [subject, setSubject, forget] = useUnsentText('subject of a live');
  const [isPrivate, setPrivate] = useState(false);
  const [tells, setTells] = useState(true);

  const [create] = useRequest(() => ({
    path: '/app/contents/lives/tovreLiveActions.php',
    fields: {
      createRoom: 1,
      subject,
      sendNotifs: tells ? 1 : 0,
      status: isPrivate ? 1 : 0,
    },
    shape: Made,
    sheet: 'stays',
    onDone({ roomID }) {
      // It may have come while the room was made.
      if (!isFree(texts.leaveCall)) {
        return sendToAll('TovreLive_roomDeleted', { data: { roomID: Number(roomID) } });
      }
      forget();
      start(roomID, subject, isPrivate ? 1 : 0);
      // By name: by now another screen may lie above the form.
      const target = navigation.getState().key;
      navigation.dispatch({ ...StackActions.replace('TovreLiveRoom'), target, source: key });
    },
  }));

  async function press() {
    if (!isFree(texts.leaveCall)) return;
    if (currentLive()) return showToast(texts.needLeaveCurrent);
    if (subject.trim().length < 3) return showToast(texts.minLength);
    if (subject.length > longest || !(await canBeHeard())) return;
    // The browser may have asked the member first, and they have left meanwhile.
    if (navigation.isFocused()) void create();
  }

  return (
    <SheetPanel
      foot={
        <Button
          full
          kind="live"
          label={texts.launchLive}
          busy={busy}
          onPress={() => void press()}
        />
      }
    >
      <View style={styles.page}>
        <Gradient colors={liveGradient} angle={90} style={styles.emblem}>
          <Icon name="account-voice" size={36} color="white" />
        </Gradient>
        <Text role="heading" size="dialog">
          {texts.createRoom}
        </Text>
        <Field
          label={texts.subject}
          value={subject}
          atMost={longest}
          autoFocus
          editable={!busy}
          onChangeText={setSubject}
          onSubmitEditing={() => void press()}
          style={styles.wide}
        />
        <Choice
          options={[open, texts.onInvitation]}
          chosen={isPrivate ? 1 : 0}
          onChoose={(choice) => {
            if (choice === 1 && !isVIP) showToast(texts.vipOnly);
            else setPrivate(choice === 1);
          }}
        />
        <View style={styles.wide}>
          <CheckRow label={texts.notify} icon="bell-outline" checked={tells} onChange={setTells} />
        </View>
      </View>
    </SheetPanel>
  );
}

/** The member is in their room from now on, and the others learn of it. */
function start(roomID: string, subject: string, liveStatus: number): void {
  const { pseudo, profile_img } = getState().profileUpdate.userInfos;
  const room = { id: roomID, id_user: session.idUserSession, subject, liveStatus };
  const data = {
    ...room,
    id: Number(roomID),
    roomID: `room${roomID}`,
    inTesting: false,
    pseudo,
    profile_img,
    participants: [{ profile_img }],
    dataUsers: [],
    dataUsersAsk: [],
    expulsedUsers: [],
    refusedUsers: [],
    usersAskedJoin: [],
  };
  sendToAll('TovreLive_roomCreated', { data });
  enterRoom(room);
}

interface ChoiceProps {
  options: readonly string[];
  chosen: number;
  onChoose: (option: number) => void;
}

function Choice({ options, chosen, onChoose }: ChoiceProps) {
  const colors = useColors();
  return (
    <View role="radiogroup" style={[styles.choice, { backgroundColor: colors.borderColor }]}>
      {options.map((option, place) => {
        const isChosen = place === chosen;
        return (
          <Touchable
            key={option}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(place)}
            style={[
              styles.option,
              isChosen && {
                backgroundColor: colors.backgroundColorModal,
                boxShadow: colors.raisedShadow,
              },
            ]}
          >
            <Text
              weight={isChosen ? 'bold' : 'medium'}
              color={isChosen ? 'mainTextColor' : 'quiet'}
            >
              {option}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, paddingTop: 20, paddingHorizontal: 10 },
  emblem: disc(64),
  wide: { alignSelf: 'stretch' },
  choice: { alignSelf: 'stretch', flexDirection: 'row', padding: 4, borderRadius: 26 },
  option: {
    flex: 1,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
