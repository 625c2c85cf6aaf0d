import { ScrollView, StyleSheet } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { RoomCard } from '../../shared/people/RoomCard';
import type { RoomInfo } from '../../shared/state/live';
import { useTexts } from '../../shared/words/texts';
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
          <RoomCard key={room.id} room={room} style={styles.room} />
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  rooms: { gap: 8, paddingHorizontal: 16 },
  room: { width: 250 },
});
