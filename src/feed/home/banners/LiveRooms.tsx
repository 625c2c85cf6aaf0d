import { StyleSheet } from 'react-native';
import { pushScreen } from '../../../shared/open/navigation';
import { RoomCard } from '../../../shared/people/RoomCard';
import { useOpenRooms } from '../../../shared/people/useOpenRooms';
import type { RoomInfo } from '../../../shared/state/live';
import { useFollowsUsersID } from '../../../shared/state/follows';
import { Text } from '../../../shared/ui/Text';
import { counted } from '../../../shared/words/counts';
import { useLanguage, useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';
import { Banner } from './Banner';

/** The live rooms that are open, and which friends are there. */
export function LiveRooms() {
  const texts = useTexts(Home);
  const language = useLanguage();
  const rooms = useOpenRooms();
  const followed = useFollowsUsersID();
  const [first, ...others] = rooms;
  if (!first) return null;
  const users = rooms.reduce((sum, { dataUsers }) => sum + dataUsers.length, 0);
  const friends = friendsIn(rooms, followed);

  const line = friends.length > 0 && (
    <Text size="username" color="mainTextColor">
      <FriendsLine names={friends} />
    </Text>
  );

  if (others.length === 0) {
    return (
      <RoomCard room={first} style={styles.room}>
        {line}
      </RoomCard>
    );
  }
  return (
    <Banner
      picture="tovreLive"
      tile="Live"
      title={`${rooms.length} ${texts.liveCurrent}`}
      text={counted(users, texts.users, language)}
      onPress={() => pushScreen('TovreLiveLobby')}
    >
      {line}
    </Banner>
  );
}

// As wide as a content.
const styles = StyleSheet.create({ room: { width: '95%', alignSelf: 'center', marginBottom: 12 } });

function friendsIn(rooms: readonly RoomInfo[], followed: readonly string[]): string[] {
  return rooms
    .flatMap(({ dataUsers }) => dataUsers)
    .filter(({ idUser }) => followed.includes(idUser))
    .map(({ pseudo }) => pseudo);
}

function FriendsLine({ names }: { names: string[] }) {
  const [one, two, three] = names.map((name, place) => (
    <Text key={place} size="username" weight="bold" color="mainTextColor">
      {name}
    </Text>
  ));
  if (names.length === 1) return <>Ton ami {one} est en live !</>;
  if (names.length === 2) {
    return (
      <>
        Tes amis {one} et {two} sont en live !
      </>
    );
  }
  if (names.length === 3) {
    return (
      <>
        Tes amis {one}, {two} et {three} sont en live !
      </>
    );
  }
  return (
    <>
      <Text size="username" weight="bold" color="mainTextColor">
        {names.length}
      </Text>{' '}
      de tes amis sont en live !
    </>
  );
}
