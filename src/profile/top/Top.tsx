import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { getMediaURL } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import { useStore } from '../../shared/state/store';
import { Avatar, hidesPresence } from '../../shared/ui/Avatar';
import { inRow } from '../../shared/ui/inRow';
import type { MemberMark } from '../../shared/ui/memberMark';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { showToast } from '../../shared/ui/Toast';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import { useNarrow } from '../../shared/ui/useNarrow';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { formFor, shortCount } from '../../shared/words/counts';
import type { Profile } from '../records';
import { useAccent } from '../records';
import { isOpen } from '../relation';
import * as texts from '../texts';
import type { ActionsProps } from './Actions';
import { Actions } from './Actions';

interface TopProps extends ActionsProps {
  onPicture: () => void;
}

/** The cover with the member's picture, their counts, and what can be done with them. */
export function Top({ profile, isBlocked, onFollow, onPicture }: TopProps) {
  const { profileCover, hat } = profile;
  const wearsHat = hat !== null && hat !== '-1';
  return (
    <View style={[styles.top, profileCover && styles.high, wearsHat && styles.highest]}>
      {profileCover && (
        <View style={StyleSheet.absoluteFill}>
          <Photo
            source={getMediaURL('users/cover_profile_media/', profileCover)}
            style={styles.cover}
          />
          <View style={styles.shade} />
        </View>
      )}
      <View style={styles.row}>
        <Face profile={profile} isBlocked={isBlocked} onPress={onPicture} />
        <View style={styles.right}>
          <Counters profile={profile} />
          <Actions profile={profile} isBlocked={isBlocked} onFollow={onFollow} />
        </View>
      </View>
    </View>
  );
}

interface FaceProps {
  profile: Profile;
  isBlocked: boolean;
  onPress: () => void;
}

function Face({ profile, isBlocked, onPress }: FaceProps) {
  const colors = useColors();
  const markAction = useMarkAction();
  const { id, userStatus, userStatusShow, beenBlocked } = profile;
  const isNarrow = useNarrow();
  const hides = useStore((state) => hidesPresence(state, id));
  const status = userStatusShow && !hides ? (userStatus?.string ?? '') : '';
  const isOnline = status === 'En ligne';
  return (
    <View style={[styles.face, isNarrow && styles.smallFace]}>
      <Avatar
        user={profile}
        id={id}
        size={isNarrow ? 74 : 95}
        stories={!isBlocked && !beenBlocked}
        online={isOnline}
        markAction={markAction}
        onPress={onPress}
      />
      {status !== '' && !isOnline && (
        <View style={[styles.status, { backgroundColor: colors.backgroundColor }]}>
          <Text size="story" color="quiet" numberOfLines={1}>
            {status}
          </Text>
        </View>
      )}
    </View>
  );
}

/** Titles, badges and grades lead to where they are had; the others only say what they are. */
function useMarkAction(): (mark: MemberMark) => (() => void) | null {
  const words = useTexts(texts.Profile);
  const navigation = useNavigation();
  return (mark) => {
    switch (mark) {
      case 'miss':
      case 'mister':
        return () => navigation.navigate('MissMisterHome');
      case 'badge':
        return () => navigation.navigate('UserBadges');
      case 'vip':
      case 'detective':
        return () => navigation.navigate('Badges', { goTo: mark });
      case 'premiumBadge':
        return () => navigation.navigate('Badges');
      case 'badgeUsers/newBadge':
        return () => showToast(words.newUser);
      case 'badgeUsers/year1':
        return () => showToast(words.user1Year);
      case 'badgeUsers/year2':
        return () => showToast(words.user2Year);
      case 'badgeUsers/year3':
        return () => showToast(words.user3Year);
      case 'badgeUsers/year4':
        return () => showToast(words.user4Year);
      case 'badgeUsers/year5':
        return () => showToast(words.user5Year);
      default:
        return null;
    }
  };
}

function Counters({ profile }: { profile: Profile }) {
  const words = useTexts(texts.Profile);
  const navigation = useNavigation();
  const { id, pseudo, followers, follows, gigs, restrictedFollows } = profile;

  const list = (type: 'followers' | 'follows', count: number, title: string) => {
    if (!count || !isOpen(profile)) return undefined;
    return () => {
      if (restrictedFollows && !isMe(id)) showToast(words.restrictFollow);
      else navigation.push('UserShowContent', { of: id, title: `${title} ${pseudo}`, type });
    };
  };
  return (
    <View style={[styles.counters, profile.profileCover !== null && styles.shaded]}>
      <Counter
        profile={profile}
        count={followers}
        label={words.followers}
        onPress={list('followers', followers, words.followersOf)}
      />
      <Counter
        profile={profile}
        count={follows}
        label={words.follows}
        onPress={list('follows', follows, words.followsOf)}
      />
      <Counter
        profile={profile}
        count={gigs}
        label="Doro"
        onPress={() => navigation.navigate('Doro')}
      />
    </View>
  );
}

interface CounterProps {
  profile: Profile;
  count: number;
  label: string;
  onPress?: () => void;
}

function Counter({ profile, count, label, onPress }: CounterProps) {
  const colors = useColors();
  const language = useLanguage();
  const { ink } = useAccent(profile);
  const onCover = profile.profileCover !== null;
  return (
    <Touchable onPress={onPress} style={styles.counter}>
      <Text size="heading" style={onCover ? styles.onCover : { color: ink }}>
        {shortCount(count, language)}
      </Text>
      <Text
        size="date"
        weight="medium"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={onCover ? styles.onCover : { color: colors.quiet }}
      >
        {formFor(count, label, language)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  top: { paddingTop: 12, paddingBottom: 4 },
  high: { paddingTop: 30, paddingBottom: 20 },
  // A hat stands 42 above the face.
  highest: { paddingTop: 44, paddingBottom: 20 },
  cover: { width: '100%', height: '100%' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(10,8,50,.16)' },
  row: { ...inRow(10), alignSelf: 'center', width: '95%' },
  face: { width: 108, height: 108, alignItems: 'center', justifyContent: 'center' },
  smallFace: { width: 84, height: 84 },
  status: {
    position: 'absolute',
    left: 0,
    bottom: 2,
    maxWidth: 70,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 10,
  },
  right: { flex: 1 },
  counters: { flexDirection: 'row' },
  // The counts must be readable on any picture.
  shaded: { marginBottom: 6, borderRadius: 15, backgroundColor: 'rgba(10,8,50,.5)' },
  // The longest word takes what room the others leave.
  counter: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  onCover: { color: 'white', ...textShadow(1, 1, 1, 'black') },
});
