import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { Read } from '../../../app/net/shapes';
import { flag, id, list, number, record, text } from '../../../app/net/shapes';
import { postForm } from '../../../app/net/requests';
import { useFollow } from '../../../app/net/useFollow';
import { Main } from '../../../app/texts';
import { Face } from '../../../app/ui/Face';
import { Icon } from '../../../app/ui/pictures/Icon';
import { Text } from '../../../app/ui/Text';
import { useTexts } from '../../../app/ui/texts';
import { UserNew } from '../texts';
import { FollowButton } from './FollowButton';
import { Page } from './Page';

const Suggested = record({
  id,
  nom: text,
  pseudo: text,
  profile_img: text,
  age: number,
  city: text,
  isFollowing: number,
  isPrivate: flag,
});
type Suggested = Read<typeof Suggested>;
const Answer = record({ returnedValue: list(Suggested) });

export function Suggestions({ onNext }: { onNext: () => void }) {
  const words = useTexts(UserNew);
  const [users, setUsers] = useState<Suggested[] | null>(null);

  useEffect(() => {
    void postForm({
      path: '/app/users/userSuggest.php',
      fields: { getUserSuggest: 1 },
      shape: Answer,
    }).then((reply) => setUsers(reply.outcome === 'done' ? reply.data.returnedValue : []));
  }, []);

  return (
    <Page
      still
      title={words.userSuggest}
      text={words.userSuggestDesc}
      busy={!users}
      onNext={onNext}
    >
      <FlatList
        data={users}
        keyExtractor={(user) => user.id}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <Row user={item} />}
        ListEmptyComponent={
          users && (
            <Text center style={styles.white}>
              {words.noSuggest}
            </Text>
          )
        }
      />
    </Page>
  );
}

function Row({ user }: { user: Suggested }) {
  const { yo } = useTexts(UserNew);
  const { follow } = useTexts(Main);
  const [state, press] = useFollow(user, 'UserNew');
  const name = user.nom || user.pseudo;
  return (
    <View style={styles.row}>
      <Face picture={user.profile_img} size={55} />
      <View style={styles.names}>
        <Text size="message" weight="bold" numberOfLines={1} style={styles.white}>
          {name.charAt(0).toUpperCase() + name.slice(1)}
        </Text>
        {user.age > 0 && (
          <Text size="username" style={styles.pale}>
            {user.age} {yo}
          </Text>
        )}
        {user.city !== '' && (
          <View style={styles.place}>
            <Icon name="map-marker" size={14} color="rgba(255,255,255,.8)" />
            <Text size="username" numberOfLines={1} style={styles.pale}>
              {user.city}
            </Text>
          </View>
        )}
      </View>
      <FollowButton label={follow} of={name} followed={Boolean(state)} onPress={press} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 76 },
  names: { flex: 1 },
  white: { color: 'white' },
  pale: { color: 'rgba(255,255,255,.85)' },
  place: { flexDirection: 'row', alignItems: 'center', gap: 3 },
});
