import { StyleSheet, View } from 'react-native';
import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import type { CurrentLive, LiveUser } from '../../shared/state/live';
import { useStore } from '../../shared/state/store';
import { disc } from '../../shared/ui/disc';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { isOnStage } from '../room';
import { LiveRoom } from '../texts';
import { reactions } from './reactions';

/** What the faces of a room show of it. They are many, and hear nothing of each line that is written. */
export type Stage = Pick<CurrentLive, 'userHostRoom' | 'mutedUsers' | 'cameraSide'>;

interface SeatProps {
  live: Stage;
  user: LiveUser;
  /** In the strip over a camera, with the name beside it. */
  small?: boolean;
}

/** One's own profile, or what can be done with somebody else. */
export function openMember(user: LiveUser): void {
  if (isMe(user.idUser)) pushScreen('Profile', { id: user.idUser });
  else openSheet('modalOptionsLive', { user });
}

/** Somebody in the room: who they are, whether they speak, ask to, or react. */
export function Seat({ live, user, small = false }: SeatProps) {
  const texts = useTexts(LiveRoom);
  const apart = useStore((state) => state.profileUpdate.allBlockedAndBlockerUsers);
  const reaction = reactions.useValue(user.idUser);
  const { idUser, pseudo, coHost, muted, asked, ghost } = user;
  // Only the member doesn't hear them, whatever they do with their microphone.
  const isApart = apart.includes(idUser);
  const isSilenced = live.mutedUsers.includes(idUser) || isApart;
  const isSpeaking = user.isSpeakingUser && !muted && !isSilenced && isOnStage(live, user);
  const role = isSilenced
    ? texts[isApart ? 'blocked' : 'mutedUser']
    : idUser === live.userHostRoom
      ? texts.host
      : texts[`${coHost ? 'intervenant' : 'auditor'}${user.sex === 'F' ? 'F' : ''}`];
  const mark = muted ? 'microphone-off' : asked ? 'hand-back-right' : null;
  const state = muted ? texts.microOff : asked ? texts.asksToSpeak : isSpeaking && texts.speaks;
  const size = small ? 35 : 60;
  const ring = { width: size + 5, height: size + 5, borderRadius: size };
  const badge = small ? styles.smallBadge : styles.badge;

  return (
    <Squeeze
      accessibilityLabel={[pseudo, role, state].filter(Boolean).join(', ')}
      onPress={() => openMember(user)}
      style={[small ? styles.inStrip : styles.inGrid, ghost && styles.ghost]}
    >
      <View style={[styles.face, ring, isSpeaking && styles.speaking]}>
        {isSpeaking && (
          <Motion motion="breathe" style={[styles.pulse, small ? styles.near : styles.far]} />
        )}
        <Face picture={user.profile_img} size={size} />
        {mark && (
          <View style={[badge, styles.right]}>
            <Icon name={mark} size={small ? 11 : 15} color="white" />
          </View>
        )}
        {reaction && (
          <Motion motion="grow" style={[badge, styles.left]}>
            <Text maxFontSizeMultiplier={1.1} style={small ? styles.smallEmoji : styles.emoji}>
              {reaction.emoji}
            </Text>
          </Motion>
        )}
      </View>
      <View style={!small && styles.words}>
        <Text size="username" weight="bold" numberOfLines={1}>
          {pseudo}
        </Text>
        <Text size="date" color="quiet" numberOfLines={1}>
          {role}
        </Text>
      </View>
    </Squeeze>
  );
}

const onFace = { position: 'absolute', bottom: -2, backgroundColor: 'rgb(176,21,66)' } as const;
const styles = StyleSheet.create({
  inGrid: { width: '33.3%', alignItems: 'center', gap: 5, paddingVertical: 7 },
  inStrip: { ...inRow(8), minHeight: 50 },
  ghost: { opacity: 0.5 },
  face: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2.5,
    borderColor: 'transparent',
  },
  speaking: { borderColor: 'rgba(255,255,255,.8)' },
  // Behind the face, whichever of the two a page draws first.
  pulse: { position: 'absolute', zIndex: -1, backgroundColor: 'rgba(255,255,255,.22)' },
  far: { width: 88, height: 88, borderRadius: 44 },
  near: { width: 54, height: 54, borderRadius: 27 },
  badge: { ...onFace, ...disc(26) },
  smallBadge: { ...onFace, ...disc(18) },
  right: { right: -8 },
  left: { left: -8 },
  emoji: { fontSize: 16, lineHeight: 22 },
  smallEmoji: { fontSize: 11, lineHeight: 15 },
  words: { alignItems: 'center', maxWidth: '100%', paddingHorizontal: 4 },
});
