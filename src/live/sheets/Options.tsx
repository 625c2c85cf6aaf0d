import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from '../../platform/settings';
import { getMediaURL } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import type { SheetProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { useSheet } from '../../shared/open/openSheet';
import { gradeIn } from '../../shared/state/grades';
import type { CurrentLive } from '../../shared/state/live';
import { useStore } from '../../shared/state/store';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { OptionRow } from '../../shared/ui/OptionRow';
import { Photo } from '../../shared/ui/Photo';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Slider } from '../../shared/ui/Slider';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { changeLive, say, tellRoom } from '../live';
import { isProtected, moderator } from '../protected';
import { MemberOptions } from '../texts';

/** What can be done with somebody in the room, or with what they wrote. */
export default function Options(target: SheetProps<'modalOptionsLive'>) {
  const live = useStore((state) => state.tovreLiveReducer.currentLiveData);
  return live && <Choices {...target} live={live} />;
}

type ChoicesProps = SheetProps<'modalOptionsLive'> & { live: CurrentLive };

function Choices({ live, ...target }: ChoicesProps) {
  const texts = useTexts(MemberOptions);
  const { seeProfile, report } = useTexts(Main);
  const { closeThen } = useSheet();
  const isStaff = useStore((state) => state.profileUpdate.userStatus > 0);
  const isVIP = useStore(gradeIn) === 'vip';
  const { idUser, pseudo, profile_img } = 'user' in target ? target.user : target.message;
  // What the room tells of somebody stands for them alone.
  const isWritten = 'message' in target && ['text', 'image'].includes(target.message.type);
  const message = isWritten ? target.message : null;
  const leads = isMe(live.userHostRoom);
  const isHost = idUser === live.userHostRoom;
  const isOther = !isMe(idUser);
  const isSpeaker = live.dataUsers.some((user) => user.idUser === idUser && user.coHost);
  const isPinned = message?.id === live.messagePinned?.id;
  const isSilenced = live.mutedUsers.includes(idUser);

  const row = (label: string, act: () => void, look: { color?: string; danger?: boolean } = {}) => (
    <OptionRow label={label} {...look} onPress={closeThen(act)} />
  );
  const remove = (event: 'kickUser' | 'expulseUser') => () => {
    if (isProtected(idUser)) return showToast(texts.cantRemove);
    const as = { idUser: live.userHostRoom };
    if (!tellRoom(event, { ...as, idUserExpulsed: idUser })) return;
    say(event === 'kickUser' ? 'kick' : 'expulse', pseudo, leads ? as : { ...as, ...moderator });
  };

  return (
    <SheetPanel
      title={`${message ? texts.messageOf : texts.optionsOf} ${pseudo}`}
      right={<Face picture={profile_img} size={45} />}
    >
      {'user' in target && (
        <View role="img" aria-label={`${target.user.didoRizire} DidoRizire`} style={styles.points}>
          <Picture name="didoRizire" size={20} />
          <Text weight="semi">{target.user.didoRizire}</Text>
        </View>
      )}
      {message?.type === 'text' && (
        <Text color="quiet" numberOfLines={4} style={styles.message}>
          {message.message}
        </Text>
      )}
      {message?.type === 'image' && (
        <Photo
          source={getMediaURL('contents/lives/msg_medias_tovrelive/', message.message)}
          style={styles.picture}
        />
      )}
      {isOther && (isSpeaker || isHost) && <Volume live={live} idUser={idUser} />}
      {message &&
        (leads || isStaff) &&
        row(isPinned ? texts.unpinMsg : texts.pinMsg, () => {
          if (live.messagePinned && !isPinned) return showToast(texts.youNeedUnpinFirst);
          const status = isPinned ? 0 : 1;
          if (!tellRoom('pinMessage', { status, message: { ...message, pinned: 1 } })) return;
          const become = isPinned ? texts.isUnpinned : texts.isPinned;
          showToast(`${texts.commentOf} ${pseudo} ${become}`);
        })}
      {message &&
        isStaff &&
        row(texts.deleteMsg, () => {
          if (tellRoom('deleteMessage', { messageID: message.id })) showToast(texts.deleted);
        })}
      {row(seeProfile, () => pushScreen('Profile', { id: idUser }))}
      {leads && isOther && isSpeaker && (
        <>
          {row(texts.makeHost, () => {
            if (!isVIP) return showToast(texts.needVIP);
            const datasUser = { pseudo, profile_img };
            tellRoom('hostTransfert', { idUserReceive: idUser, datasUser });
          })}
          {row(texts.setAuditor, () => {
            const isTop = settings.superAdminUsers.some(isMe);
            if (isProtected(idUser) && !isTop) return showToast(texts.cantSilence);
            if (tellRoom('becomeAuditor', { idUser, byHost: true })) {
              showToast(`${pseudo} ${texts.placedAuditor}`);
            }
          })}
        </>
      )}
      {isOther &&
        row(isSilenced ? texts.unmute : texts.muteUser, () => {
          changeLive(({ mutedUsers }) => ({
            mutedUsers: isSilenced
              ? mutedUsers.filter((other) => other !== idUser)
              : [...mutedUsers, idUser],
          }));
          showToast(`${isSilenced ? texts.unmuted : texts.muted} ${pseudo}`);
        })}
      {isOther &&
        row(
          report,
          () =>
            pushScreen('ContentReport', {
              title: `${texts.profileOf} ${pseudo}`,
              typeContent: 'profile',
              idContent: idUser,
              idUser,
              pseudoUser: pseudo,
              precision: 1,
            }),
          orange,
        )}
      {isOther && !isHost && (leads || isStaff) && (
        <>
          {row(leads ? texts.kick : texts.kickAdmin, remove('kickUser'), orange)}
          {row(leads ? texts.expulse : texts.expulseAdmin, remove('expulseUser'), { danger: true })}
        </>
      )}
    </SheetPanel>
  );
}

/** How loud the member hears somebody; nobody else is told. */
function Volume({ live, idUser }: { live: CurrentLive; idUser: string }) {
  const { volume: label } = useTexts(MemberOptions);
  const set = live.volumeUsers.find((user) => user.idUser === idUser)?.volume ?? 100;
  const [volume, setVolume] = useState(set);
  return (
    <View style={styles.volume}>
      <Text weight="semi">{`${label} ${volume} %`}</Text>
      <Slider
        label={label}
        min={0}
        max={100}
        value={volume}
        onChange={setVolume}
        onDone={(next) =>
          changeLive(({ volumeUsers }) => ({
            volumeUsers: [
              ...volumeUsers.filter((user) => user.idUser !== idUser),
              { idUser, volume: next },
            ],
          }))
        }
      />
    </View>
  );
}

const orange = { color: 'rgb(214,104,0)' };
const styles = StyleSheet.create({
  points: { ...inRow(6), paddingHorizontal: 5 },
  message: { paddingHorizontal: 5, paddingBottom: 8 },
  picture: { width: 80, height: 100, marginLeft: 5, marginBottom: 8, borderRadius: 10 },
  volume: { gap: 4, paddingHorizontal: 5, paddingVertical: 8 },
});
