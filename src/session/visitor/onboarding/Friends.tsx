/*
 * Lists the friends it is given, each with username and city below the name, under a title that
 * counts them. It fetches nothing and sends nothing itself; the button in the footer is the way
 * out through onFinish.
 */
import { StyleSheet } from 'react-native';
import { FlatList } from '../../../shared/ui/FlatList';
import type { DataUser } from '../../../shared/state/records';
import { Button } from '../../../shared/ui/Button';
import { UserRow } from '../../../shared/people/UserRow';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Facts } from './Facts';
import { fading, fadingRoom } from './fading';
import { Page } from './Page';

interface FriendsProps {
  friends: DataUser[];
  onFinish: () => void;
}

/** Whom the member already knows. */
export function Friends({ friends, onFinish }: FriendsProps) {
  const words = useTexts(UserNew);
  // Only exactly one friend takes the singular; an empty list would be counted as 0 with the
  // plural.
  const people = friends.length === 1 ? words.usersContactOne : words.usersContact2;
  return (
    <Page
      still
      title={`${words.usersContact} ${friends.length} ${people}`}
      footer={
        <Button full ground="loggedOut" label={words.go} onPress={onFinish} style={styles.go} />
      }
    >
      <FlatList
        {...fading}
        data={friends}
        keyExtractor={(friend) => friend.id}
        contentContainerStyle={fadingRoom}
        renderItem={({ item }) => (
          <UserRow
            user={item}
            from="userNewContactsPhone"
            ground="loggedOut"
            detail={<Facts text={`@${item.pseudo}`} city={item.city} />}
          />
        )}
      />
    </Page>
  );
}

/**
 * The button stands in the footer of Page, outside the list, so it doesn't scroll away with the
 * friends.
 */
const styles = StyleSheet.create({ go: { flex: 1, alignSelf: 'center' } });
