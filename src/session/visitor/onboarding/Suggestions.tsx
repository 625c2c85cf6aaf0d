import { FlatList, StyleSheet } from 'react-native';
import { list, record } from '../../../shared/net/shapes';
import { DataUser } from '../../../shared/state/records';
import { usePagedList } from '../../../shared/lists/usePagedList';
import { Box, Words } from '../../../shared/ui/Light';
import { UserRow } from '../../../shared/people/UserRow';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text, sizes } from '../../../shared/ui/Text';
import { TryAgain } from '../../../shared/ui/TryAgain';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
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
            <UserRow user={item} from="UserNew" ground="loggedOut" detail={<Facts user={item} />} />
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

/** How old they are and where they live, as far as they tell. */
function Facts({ user: { age, city } }: { user: DataUser }) {
  const { yo } = useTexts(UserNew);
  return (
    <Box style={styles.facts}>
      {age !== null && age > 0 && (
        <Words lines={1} style={styles.fact}>
          {age} {yo}
        </Words>
      )}
      {city !== '' && (
        <>
          <Icon name="map-marker" size={14} color={pale} />
          <Words lines={1} style={[styles.fact, styles.city]}>
            {city}
          </Words>
        </>
      )}
    </Box>
  );
}

const pale = 'rgba(255,255,255,.85)';

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 18 },
  fact: { ...sizes.rowNote, color: pale },
  city: { flexShrink: 1 },
  nobody: { color: 'white', paddingHorizontal: 32, paddingTop: 24 },
});
