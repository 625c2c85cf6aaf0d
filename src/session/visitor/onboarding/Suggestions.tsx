import { StyleSheet } from 'react-native';
import { FlatList } from '../../../shared/ui/FlatList';
import { list, record } from '../../../shared/net/shapes';
import { DataUser } from '../../../shared/state/records';
import { usePagedList } from '../../../shared/lists/usePagedList';
import { UserRow } from '../../../shared/people/UserRow';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { TryAgain } from '../../../shared/ui/TryAgain';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { Facts } from './Facts';
import { fading, fadingRoom } from './fading';
import { Page } from './Page';

const Suggested = record({ returnedValue: list(DataUser) });

export function Suggestions({ onNext }: { onNext: () => void }) {
  const words = useTexts(UserNew);
  const people = usePagedList({
    page: () => ({
      path: '/app/users/userSuggest.php',
      fields: { getUserSuggest: 1 },
      shape: Suggested,
    }),
    rows: ({ returnedValue }) => returnedValue,
  });

  return (
    <Page still title={words.userSuggest} text={words.userSuggestDesc} onNext={onNext}>
      {people.status === 'loading' && <Spinner color="white" />}
      {people.status === 'failed' && <TryAgain onPress={people.refresh} />}
      {people.status === 'ready' && (
        <FlatList
          {...fading}
          data={people.rows}
          keyExtractor={(user) => user.id}
          contentContainerStyle={fadingRoom}
          renderItem={({ item }) => (
            <UserRow
              user={item}
              from="UserNew"
              ground="loggedOut"
              detail={<Facts text={item.age ? `${item.age} ${words.yo}` : ''} city={item.city} />}
            />
          )}
          ListEmptyComponent={
            <Text size="message" center style={styles.nobody}>
              {words.noSuggest}
            </Text>
          }
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  nobody: { color: 'white', paddingHorizontal: 32, paddingTop: 24 },
});
