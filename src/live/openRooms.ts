import type { RoomInfo } from '../shared/state/live';
import type { RoomEvent } from './events';

/** The list of open rooms after something has happened in one: who is where, and which are over. */
export function openRoomsAfter(rooms: RoomInfo[], { name, data }: RoomEvent): RoomInfo[] {
  // The list may lack it: members don't see a room whose host they have blocked.
  if (!rooms.some(({ roomID }) => roomID === data.roomID)) return rooms;
  const change = (to: (room: RoomInfo) => Partial<RoomInfo>) =>
    rooms.map((room) => (room.roomID === data.roomID ? { ...room, ...to(room) } : room));
  switch (name) {
    case 'TovreLive_roomDeleted':
      return rooms.filter(({ roomID }) => roomID !== data.roomID);
    case 'TovreLive_connectUser':
      // Staff who are there unseen.
      if (data.ghost) return rooms;
      return change(({ dataUsers }) =>
        dataUsers.some(({ idUser }) => idUser === data.idUser)
          ? {}
          : { dataUsers: [data, ...dataUsers] },
      );
    case 'TovreLive_disconnectUser':
      return change(({ dataUsers }) => ({
        dataUsers: dataUsers.filter(({ idUser }) => idUser !== data.idUser),
      }));
    case 'TovreLive_hostTransfert':
      return change(() => ({ id_user: data.idUserReceive, ...data.datasUser }));
    default:
      return rooms;
  }
}
