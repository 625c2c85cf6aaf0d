import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFollow } from '../../../app/net/useFollow';
import type { DataUser } from '../../../app/store/records';
import { Main } from '../../../app/texts';
import { Button } from '../../../app/ui/Button';
import { Face } from '../../../app/ui/Face';
import { Text } from '../../../app/ui/Text';
import { useTexts } from '../../../app/ui/texts';
import { UserNew } from '../texts';
import { FollowButton } from './FollowButton';

interface FriendsProps {
  friends: DataUser[];
  onFinish: () => void;
}

/** Whom the member already knows. */
export function Friends({ friends, onFinish }: FriendsProps) {
  const words = useTexts(UserNew);
  const { top, bottom } = useSafeAreaInsets();
  const people = friends.length === 1 ? words.usersContactOne : words.usersContact2;
  return (
    <View style={[styles.page, { paddingTop: top + 40, paddingBottom: bottom + 40 }]}>
      <Text size="screen" center role="heading" style={styles.white}>
        {words.usersContact} {friends.length} {people}
      </Text>
      <FlatList
        data={friends}
        keyExtractor={(friend) => friend.id}
        style={styles.fill}
        renderItem={({ item }) => <Friend friend={item} />}
      />
      <Button full ground="loggedOut" label={words.go} onPress={onFinish} />
    </View>
  );
}

function Friend({ friend }: { friend: DataUser }) {
  const { follow } = useTexts(Main);
  const [state, press] = useFollow(friend, 'userNewContactsPhone');
  return (
    <View style={styles.row}>
      <Face picture={friend.profile_img} size={50} />
      <View style={styles.fill}>
        <Text size="message" weight="bold" numberOfLines={1} style={styles.white}>
          {friend.nom || friend.pseudo}
        </Text>
        <Text size="username" numberOfLines={1} style={styles.white}>
          @{friend.pseudo}
        </Text>
      </View>
      <FollowButton label={follow} of={friend.pseudo} followed={Boolean(state)} onPress={press} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 16, paddingHorizontal: 24 },
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 66 },
  white: { color: 'white' },
});
