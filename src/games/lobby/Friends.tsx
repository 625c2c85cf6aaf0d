import { ScrollView, StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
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

interface FriendsProps {
  friends: (Person & { lastOnline: string; favorite: boolean })[];
  players: readonly LobbyPlayer[];
  onInvite: (friend: Person) => void;
}

/** A touch invites them. */
export function Friends({ friends, players, onInvite }: FriendsProps) {
  const { invit } = useTexts(TovreGameInvit);
  const { online } = useTexts(Main);
  const { backgroundColor, gold } = useColors();
  const mark = [styles.mark, { backgroundColor }];
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
      style={styles.still}
    >
      {friends.map((friend) => (
        <Squeeze
          key={friend.id}
          accessibilityLabel={
            friend.lastOnline === 'online'
              ? `${invit} ${friend.pseudo}, ${online}`
              : `${invit} ${friend.pseudo}`
          }
          onPress={() => onInvite(friend)}
          style={[
            styles.friend,
            players.some(({ idUser }) => idUser === friend.id) && styles.invited,
          ]}
        >
          <View>
            <Face picture={friend.profile_img} size={50} />
            {friend.favorite ? (
              <View style={mark}>
                <Icon name="star" size={16} color={gold} />
              </View>
            ) : (
              friend.lastOnline === 'online' && (
                <View style={mark}>
                  <View style={styles.online} />
                </View>
              )
            )}
          </View>
          <Text size="story" color="quiet" numberOfLines={1}>{`@${friend.pseudo}`}</Text>
        </Squeeze>
      ))}
    </ScrollView>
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
