import { StyleSheet } from 'react-native';
import { ScrollView } from '../../../shared/ui/Scroll';
import { useStore } from '../../../shared/state/store';
import { Avatar } from '../../../shared/ui/Avatar';
import { disc } from '../../../shared/ui/disc';
import { Box } from '../../../shared/ui/Light';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Bone, Skeleton } from '../../../shared/ui/Skeleton';
import { useColors } from '../../../shared/ui/theme';
import { openConversation } from '../open';
import type { OnlineUser } from './useLastOnline';
import { useLastOnline } from './useLastOnline';

/** Who is around: a touch on a face begins to write. */
export function LastOnline() {
  const users = useLastOnline();
  const apart = useStore(({ profileUpdate }) => profileUpdate.allBlockedAndBlockerUsers);
  if (!users) {
    return (
      <Skeleton style={[styles.strip, styles.coming]}>
        {[1, 2, 3, 4, 5, 6].map((place) => (
          <Bone key={place} width={54} height={54} />
        ))}
      </Skeleton>
    );
  }
  const others = users.filter(({ id }) => !apart.includes(id));
  if (others.length === 0) return null;
  return (
    <Box>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {others.map((user) => (
          <Person key={user.id} user={user} />
        ))}
      </ScrollView>
    </Box>
  );
}

function Person({ user }: { user: OnlineUser }) {
  const { backgroundColor } = useColors();
  const { pseudo, profile_img, profile_outline_color } = user;
  return (
    <Box>
      <Avatar
        user={{ pseudo, profile_img, profile_outline_color }}
        size={48}
        onPress={() => openConversation(user)}
      />
      <Box style={[styles.disc, { backgroundColor }]}>
        {user.favorite ? (
          <Icon name="star" size={13} color="rgb(240, 160, 0)" />
        ) : (
          <Box style={styles.dot} />
        )}
      </Box>
    </Box>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 16, paddingHorizontal: 16, paddingTop: 6, paddingBottom: 12 },
  coming: { flexDirection: 'row', overflow: 'hidden' },
  disc: { position: 'absolute', right: -4, bottom: -2, ...disc(17), pointerEvents: 'none' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'rgb(17, 161, 37)' },
});
