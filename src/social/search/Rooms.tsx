import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { pushScreen } from '../../shared/open/navigation';
import { RoomCard } from '../../shared/people/RoomCard';
import { useOpenRooms } from '../../shared/people/useOpenRooms';
import { useRoomsAwaited } from '../../shared/people/useRoomsAwaited';
import { Bone, Skeleton } from '../../shared/ui/Skeleton';
import { useTexts } from '../../shared/words/texts';
import { Section } from './Section';
import * as texts from './texts';

/** The live rooms that are open now. Their place is kept: nothing moves while a finger is on its way. */
export function Rooms() {
  const { seeMore } = useTexts(texts.Search);
  const rooms = useOpenRooms();
  const isAwaited = useRoomsAwaited();
  const openLobby = () => pushScreen('TovreLiveLobby');
  if (!rooms.length && !isAwaited) return null;
  return (
    <>
      <Section title="Lives" link={seeMore} onLink={openLobby} />
      {rooms.length > 0 ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.rooms}
        >
          {rooms.map((room) => (
            <RoomCard key={room.id} room={room} style={styles.room} />
          ))}
        </ScrollView>
      ) : (
        <Skeleton style={styles.rooms}>
          <Bone width={width} height={78} radius={15} />
          <Bone width={width} height={78} radius={15} />
        </Skeleton>
      )}
    </>
  );
}

const width = 250;
const styles = StyleSheet.create({
  rooms: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  room: { width },
});
