import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { pushScreen } from '../open/navigation';
import { isMe } from '../net/session';
import { reactions } from '../basics/reactions';
import type { DataUser } from '../state/records';
import { useStore } from '../state/store';
import { Main } from '../words/common';
import { Avatar } from '../ui/Avatar';
import { Box, Ground, Words } from '../ui/Light';
import { storyRing } from '../ui/storyRing';
import { sizes } from '../ui/Text';
import { useColors } from '../ui/theme';
import { useTexts } from '../words/texts';
import { disc } from '../ui/disc';
import { FollowButton } from './FollowButton';
import { personRow } from '../ui/personRow';
import { nameInk } from '../ui/legible';
import { crownAction } from './crownAction';

interface UserRowProps {
  user: DataUser;
  /** Names the list to the service; without it the row offers no follow button. */
  from?: string;
  /** In place of the username. */
  detail?: ReactNode;
  /** Before the follow button. */
  right?: ReactNode;
  /** By default the member's profile opens. */
  onPress?: () => void;
  onLongPress?: () => void;
  /** In place of their stories. null: their picture does what the row does. */
  onFace?: (() => void) | null;
  /** On the bright pages outside the app itself, from which nothing else can be opened. */
  ground?: 'loggedOut';
}

/** A member in a list. */
export function UserRow({
  user,
  from,
  detail,
  right,
  onPress,
  onLongPress,
  onFace,
  ground,
}: UserRowProps) {
  const colors = useColors();
  const texts = useTexts(Main);
  const { id, isHidden, nom, pseudo, name_color, liked_type } = user;
  const bright = ground === 'loggedOut';
  const still = bright || isHidden;
  const showsStories = !bright && onFace === undefined;
  const hasStories = useStore((state) => storyRing(state.storiesReducer, id) !== null);
  const nameless = isMe(user.id_user) ? `${texts.anonymous} (${texts.me})` : texts.aAnonymousUser;

  return (
    <Ground
      label={isHidden ? nameless : pseudo}
      onPress={still ? undefined : (onPress ?? (() => pushScreen('Profile', { id: user.id })))}
      onHold={still ? undefined : onLongPress}
      style={styles.row}
    >
      <Avatar
        user={user}
        id={id}
        size={50}
        stories={showsStories}
        anonymous={isHidden}
        markAction={still ? undefined : crownAction(user)}
        onPress={
          showsStories && hasStories && !isHidden
            ? () => pushScreen('StoriesShow', { idUser: id })
            : (onFace ?? undefined)
        }
      />
      {liked_type > 0 && (
        <Box style={[styles.reaction, { backgroundColor: colors.backgroundColor }]}>
          <Words style={styles.emoji}>{reactions[liked_type - 1]}</Words>
        </Box>
      )}
      <Box style={styles.words}>
        <Words
          lines={1}
          style={[
            styles.name,
            {
              color: bright
                ? 'white'
                : isHidden
                  ? colors.secondTextColor
                  : nameInk(name_color, colors),
            },
          ]}
        >
          {isHidden ? nameless : nom || pseudo}
        </Words>
        {detail ?? (
          <Words lines={1} style={[styles.username, { color: bright ? pale : colors.quiet }]}>
            {isHidden ? texts.anonymous : `@${pseudo}`}
          </Words>
        )}
      </Box>
      {right}
      {from !== undefined && mayBeFollowed(user) && (
        <FollowButton user={user} from={from} ground={ground} />
      )}
    </Ground>
  );
}

function mayBeFollowed({ isFollowing, isHidden, banned, disabled }: DataUser): boolean {
  return isFollowing !== null && !isHidden && !banned && !disabled;
}

const pale = 'rgba(255,255,255,.85)';

const styles = StyleSheet.create({
  row: personRow,
  words: { flex: 1, flexShrink: 1 },
  name: sizes.row,
  username: sizes.rowNote,
  reaction: { position: 'absolute', left: 12, bottom: 6, ...disc(22) },
  emoji: { fontSize: 13, lineHeight: 18 },
});
