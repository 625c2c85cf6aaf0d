import type { Feature } from '../feature';
import { recordOf } from '../relays';

/** Live rooms. Nobody has opened one yet. */
export const live: Feature = {
  events: {
    TovreLive_askInfoAllRooms({ payload, toSender }) {
      const { idUser } = recordOf(recordOf(payload).data);
      toSender('TovreLive_receiveAllRoomInfo', { idUserReceive: idUser, roomsInfos: [] });
    },
  },
};
