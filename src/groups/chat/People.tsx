import { StyleSheet, View } from 'react-native';
import { FlatList } from '../../shared/ui/FlatList';
import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';
import type { GroupMember } from '../records';

/** Everybody in the group: the member first, then those who look at the chat. */
export function People({ members }: { members: readonly GroupMember[] }) {
  const { borderColor } = useColors();
  const rank = ({ id, isOnline }: GroupMember) => (isMe(id) ? 2 : Number(isOnline));
  return (
    <View style={[styles.strip, { borderBottomColor: borderColor }]}>
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        data={[...members].sort((one, other) => rank(other) - rank(one))}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Person member={item} isHere={rank(item) > 0} />}
        contentContainerStyle={styles.people}
      />
    </View>
  );
}

function Person({ member, isHere }: { member: GroupMember; isHere: boolean }) {
  const { id, pseudo, profile_img } = member;
  return (
    <Touchable
      accessibilityLabel={pseudo}
      onPress={() => pushScreen('Profile', { id })}
      style={[styles.person, !isHere && styles.away]}
    >
      {isHere && <Motion motion="pulse" style={styles.ring} />}
      <Face picture={profile_img} size={50} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: { height: 78, borderBottomWidth: 1 },
  people: { gap: 6, paddingTop: 2, paddingHorizontal: 12 },
  person: { width: 58, height: 58, alignItems: 'center', justifyContent: 'center' },
  away: { opacity: 0.5 },
  ring: {
    ...StyleSheet.absoluteFill,
    borderRadius: 29,
    borderWidth: 2,
    borderColor: 'rgb(44,182,84)',
  },
});
