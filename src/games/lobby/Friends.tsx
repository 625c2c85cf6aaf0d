import { StyleSheet, View } from 'react-native';
import { FlatList } from '../../shared/ui/FlatList';
import { disc } from '../../shared/ui/disc';
import { useStore } from '../../shared/state/store';
import { hidesPresence } from '../../shared/ui/Avatar';
import { Face } from '../../shared/ui/Face';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { LobbyPlayer } from '../handOver';
import type { Person } from './lobby';
import { TovreGameInvit } from './texts';

type Friend = Person & { lastOnline: string; favorite: boolean };

interface FriendsProps {
  friends: Friend[];
  players: readonly LobbyPlayer[];
  onInvite: (friend: Person) => void;
}

/** A touch invites them. */
export function Friends({ friends, players, onInvite }: FriendsProps) {
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={friends}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <FriendButton
          friend={item}
          isInvited={players.some(({ idUser }) => idUser === item.id)}
          onPress={() => onInvite(item)}
        />
      )}
      contentContainerStyle={styles.strip}
      style={styles.still}
    />
  );
}

interface FriendButtonProps {
  friend: Friend;
  isInvited: boolean;
  onPress: () => void;
}

function FriendButton({ friend, isInvited, onPress }: FriendButtonProps) {
  const { id, pseudo, profile_img, favorite, lastOnline } = friend;
  const { invit } = useTexts(TovreGameInvit);
  const { online } = useTexts(Main);
  const { backgroundColor, gold } = useColors();
  const isThere = useStore((state) => lastOnline === 'online' && !hidesPresence(state, id));
  const mark = [styles.mark, { backgroundColor }];
  return (
    <Squeeze
      accessibilityLabel={isThere ? `${invit} ${pseudo}, ${online}` : `${invit} ${pseudo}`}
      onPress={onPress}
      style={[styles.friend, isInvited && styles.invited]}
    >
      <View>
        <Face picture={profile_img} size={50} />
        {favorite ? (
          <View style={mark}>
            <Icon name="star" size={16} color={gold} />
          </View>
        ) : (
          isThere && (
            <View style={mark}>
              <View style={styles.online} />
            </View>
          )
        )}
      </View>
      <Text size="story" color="quiet" numberOfLines={1}>{`@${pseudo}`}</Text>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  still: { flexGrow: 0 },
  strip: { paddingHorizontal: 8 },
  friend: { width: 78, alignItems: 'center', gap: 5, paddingHorizontal: 2 },
  invited: { opacity: 0.45 },
  mark: { position: 'absolute', right: -3, bottom: -2, ...disc(20) },
  online: { width: 12, height: 12, borderRadius: 6, backgroundColor: 'rgb(17, 161, 37)' },
});
