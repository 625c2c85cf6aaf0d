import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { DataUser } from '../../../app/store/records';
import { Button } from '../../../app/ui/Button';
import { UserRow } from '../../../app/ui/people/UserRow';
import { Text } from '../../../app/ui/Text';
import { useTexts } from '../../../app/ui/texts';
import { UserNew } from '../texts';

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
        renderItem={({ item }) => (
          <UserRow user={item} from="userNewContactsPhone" ground="loggedOut" />
        )}
      />
      <Button full ground="loggedOut" label={words.go} onPress={onFinish} style={styles.go} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 16 },
  fill: { flex: 1 },
  go: { marginHorizontal: 24 },
  white: { color: 'white', paddingHorizontal: 24 },
});
