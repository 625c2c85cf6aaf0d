import { pushScreen } from '../../../shared/open/navigation';
import type { RoomInfo } from '../../../shared/state/live';
import { useFollowsUsersID } from '../../../shared/state/follows';
import { roomChosen } from '../../../shared/state/signals';
import { useStore } from '../../../shared/state/store';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';
import { Banner } from './Banner';

/** The live rooms that are open, and which friends are there. */
export function LiveRooms() {
  const texts = useTexts(Home);
  const rooms = useStore((state) => state.tovreLiveReducer.tovreLiveRooms);
  const followed = useFollowsUsersID();
  const [first, ...others] = rooms;
  if (!first) return null;
  const users = rooms.reduce((sum, { dataUsers }) => sum + dataUsers.length, 0);
  const friends = friendsIn(rooms, followed);

  return (
    <Banner
      picture="tovreLive"
      tile="Live"
      title={others.length ? `${rooms.length} ${texts.liveCurrent}` : first.subject}
      text={`${users} ${texts.users}`}
      onPress={() => (others.length ? pushScreen('TovreLiveLobby') : roomChosen.send(first))}
    >
      {friends.length > 0 && (
        <Text size="username" color="mainTextColor">
          <FriendsLine names={friends} />
        </Text>
      )}
    </Banner>
  );
}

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
