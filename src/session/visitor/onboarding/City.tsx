import { StyleSheet, View } from 'react-native';
import { id, list, record, text } from '../../../app/net/shapes';
import { useLiveSearch } from '../../../app/net/useLiveSearch';
import { Field } from '../../../app/ui/Field';
import { Text } from '../../../app/ui/Text';
import { Touchable } from '../../../app/ui/Touchable';
import { useTexts } from '../../../app/ui/texts';
import { UserNew } from '../texts';
import { Page } from './Page';
import { useAnswer } from './useAnswer';

const Cities = record({ cities: list(record({ id, city: text })) });
const most = 8;

export function City({ onNext }: { onNext: () => void }) {
  const words = useTexts(UserNew);
  const [send, busy] = useAnswer('city', onNext);
  const search = useLiveSearch({
    ask: (value) => ({
      path: '/app/utils/getCity.php',
      fields: { value: value.trim() },
      shape: Cities,
      bare: true,
    }),
    rows: ({ cities }) => cities,
  });

  return (
    <Page title={words.city} text={words.cityDesc} busy={busy} onSkip={onNext}>
      <Field
        ground="loggedOut"
        icon="map-marker-outline"
        label={words.citySearch}
        value={search.text}
        editable={!busy}
        autoFocus
        autoCorrect={false}
        onChangeText={search.search}
      />
      <View style={styles.cities}>
        {search.rows.slice(0, most).map(({ id: key, city }) => (
          <Touchable key={key} style={styles.city} disabled={busy} onPress={() => void send(city)}>
            <Text size="message" weight="semi" style={styles.white}>
              {city}
            </Text>
          </Touchable>
        ))}
        {search.status === 'found' && search.rows.length === 0 && (
          <Text center style={styles.white}>
            {words.noResult}
          </Text>
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  cities: { minHeight: 200, gap: 8 },
  city: {
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,.14)',
  },
  white: { color: 'white' },
});
