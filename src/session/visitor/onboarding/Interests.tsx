import { StyleSheet, View } from 'react-native';
import { FlatList } from '../../../shared/ui/FlatList';
import { Gradient } from '../../../platform/Gradient';
import { Field } from '../../../shared/ui/Field';
import { FollowPill } from '../../../shared/people/FollowPill';
import { inRow } from '../../../shared/ui/inRow';
import { Ground } from '../../../shared/ui/Light';
import { Photo } from '../../../shared/ui/Photo';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { TryAgain } from '../../../shared/ui/TryAgain';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { fading, fadingRoom } from './fading';
import { Page } from './Page';
import type { Interest, Interests as AllInterests } from './useInterests';

interface InterestsProps {
  interests: AllInterests;
  onNext: () => void;
}

export function Interests({ interests, onNext }: InterestsProps) {
  const words = useTexts(UserNew);
  const { search, main, status, retry, follow } = interests;
  const searching = search.text.trim() !== '';
  const now = searching ? search.status : status;
  const rows = searching ? search.rows : main;
  return (
    <Page still title={words.hobbies} text={words.hobbiesDesc} onNext={onNext}>
      <Field
        ground="loggedOut"
        icon="magnify"
        label={words.hobbiesSearch}
        value={search.text}
        autoCapitalize="none"
        autoCorrect={false}
        onChangeText={search.search}
        style={styles.field}
      />
      {now === 'failed' ? (
        <TryAgain onPress={searching ? () => search.search(search.text) : retry} />
      ) : rows.length === 0 && (now === 'loading' || now === 'searching') ? (
        <Spinner color="white" />
      ) : (
        <FlatList
          {...fading}
          data={rows}
          keyExtractor={(interest) => interest.id}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <Row interest={item} onFollow={() => follow(item)} />}
          ListEmptyComponent={
            now === 'found' ? (
              <Text center color="white">
                {words.noHobby}
              </Text>
            ) : null
          }
        />
      )}
    </Page>
  );
}

function Row({ interest, onFollow }: { interest: Interest; onFollow: () => void }) {
  const { trend } = useTexts(UserNew);
  const { hashtag, src, rand1, rand2, rand3, rand4, rand5, rand6 } = interest;
  return (
    <Ground onPress={onFollow} style={styles.row}>
      {src ? (
        <Photo source={src} style={styles.picture} />
      ) : (
        <Gradient
          colors={[`rgb(${rand1},${rand2},${rand3})`, `rgb(${rand4},${rand5},${rand6})`]}
          style={styles.picture}
        />
      )}
      <View style={styles.names}>
        <Text size="message" weight="bold" numberOfLines={1} color="white">
          #{hashtag}
        </Text>
        {interest.trend && (
          <Text size="username" color="white">
            🔥 {trend}
          </Text>
        )}
      </View>
      <FollowPill
        of={`#${hashtag}`}
        state={interest.isFollowed ? 1 : 0}
        ground="loggedOut"
        onPress={onFollow}
      />
    </Ground>
  );
}

const styles = StyleSheet.create({
  field: { marginHorizontal: 20, marginBottom: 8 },
  list: { ...fadingRoom, paddingHorizontal: 20 },
  row: { ...inRow(12), minHeight: 72 },
  picture: { width: 56, height: 56, borderRadius: 15 },
  names: { flex: 1 },
});
