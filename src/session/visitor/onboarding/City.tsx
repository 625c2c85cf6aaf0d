/*
 * Lets the member look for their city and sends the one they touch. The typed text, the rows found
 * and the status all come from useCities, so the field and the list can't disagree. Skipping calls
 * onNext directly and sends nothing.
 */
import { StyleSheet } from 'react-native';
import { FlatList } from '../../../shared/ui/FlatList';
import { useCities } from '../../../shared/people/useCities';
import { Field } from '../../../shared/ui/Field';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { TryAgain } from '../../../shared/ui/TryAgain';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { fading, fadingRoom } from './fading';
import { Page } from './Page';
import { useAnswer } from './useAnswer';

export function City({ onNext }: { onNext: () => void }) {
  const words = useTexts(UserNew);
  const [send, busy] = useAnswer('city', onNext);
  const search = useCities(0);

  // After a failure the list gives way to a button that searches for the same text again. The
  // words for no result wait for the status "found", so that an empty list isn't taken for an
  // answer while there is none yet. While a city is being sent, the field and the rows are locked,
  // which keeps a second touch from sending another one.
  return (
    // A touch of a city leads on by itself.
    <Page still title={words.city} text={words.cityDesc} busy={busy} onSkip={onNext}>
      <Field
        ground="loggedOut"
        icon="map-marker-outline"
        label={words.citySearch}
        value={search.text}
        editable={!busy}
        autoFocus
        autoCorrect={false}
        returnKeyType="search"
        onChangeText={search.search}
        style={styles.field}
      />
      {search.status === 'failed' ? (
        <TryAgain onPress={() => search.search(search.text)} />
      ) : (
        <FlatList
          {...fading}
          data={search.rows}
          keyExtractor={(city) => city.id}
          contentContainerStyle={styles.list}
          renderItem={({ item: { city } }) => (
            <Touchable style={styles.city} disabled={busy} onPress={() => void send(city)}>
              <Text size="message" weight="semi" numberOfLines={1} color="white">
                {city}
              </Text>
            </Touchable>
          )}
          ListEmptyComponent={
            search.status === 'found' ? (
              <Text size="message" center color="white">
                {words.noResult}
              </Text>
            ) : null
          }
        />
      )}
    </Page>
  );
}

/**
 * In list, fadingRoom is spread first, so the paddings named after it win where both set the same
 * one. The radius of a city is half its height, which makes the ends round.
 */
const styles = StyleSheet.create({
  field: { marginHorizontal: 28, marginBottom: 4 },
  list: { ...fadingRoom, gap: 8, paddingHorizontal: 28, paddingTop: 12 },
  city: {
    height: 46,
    paddingHorizontal: 20,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,.14)',
  },
});
