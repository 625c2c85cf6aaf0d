import { ScrollView, StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import type { RoomInfo } from '../../shared/state/live';
import { roomChosen } from '../../shared/state/signals';
import { Face } from '../../shared/ui/Face';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import { Section } from './Section';
import * as texts from './texts';

/** The live rooms that are open now. */
export function Rooms({ rooms }: { rooms: readonly RoomInfo[] }) {
  const { seeMore } = useTexts(texts.Search);
  const openLobby = () => pushScreen('TovreLiveLobby');
  return (
    <>
      <Section title="Lives" link={seeMore} onLink={openLobby} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.rooms}
      >
        {rooms.map((room) => (
          <Touchable
            key={room.id}
            accessibilityLabel={`Live, ${room.pseudo}, ${room.subject}`}
            onPress={() => roomChosen.send(room)}
          >
            <Gradient colors={['rgb(102,0,99)', 'rgb(221,34,46)']} angle={90} style={styles.room}>
              <Face picture={room.profile_img} size={50} />
              <View style={styles.words}>
                <Text size="name" numberOfLines={1} style={styles.white}>
                  {room.pseudo}
                </Text>
                <Text size="username" numberOfLines={1} style={styles.white}>
                  {room.subject}
                </Text>
              </View>
              {room.liveStatus === 1 && <Icon name="lock" size={16} color="white" />}
            </Gradient>
          </Touchable>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  rooms: { gap: 8, paddingHorizontal: 16 },
  room: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: 250,
    height: 74,
    paddingHorizontal: 12,
    borderRadius: 15,
  },
  words: { flex: 1 },
  white: { color: 'white' },
});
