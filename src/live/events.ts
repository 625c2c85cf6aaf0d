import type { Signal } from '../platform/peer.types';
import type { Heard } from '../shared/ask/appSocket';
import { isMe } from '../shared/net/session';
import type { Shape } from '../shared/net/shapes';
import {
  changed,
  flag,
  id,
  kind,
  number,
  numberOrNull,
  orNull,
  record,
  text,
  textOrNull,
} from '../shared/net/shapes';
import {
  JoinRequest,
  LiveMessage,
  LivePoll,
  LiveUser,
  LobbyGame,
  RoomInside,
  SpeakRequest,
} from '../shared/state/live';

/** Some tell a room by its number alone. */
const roomID: Shape<string> = changed(id, (value) =>
  value.startsWith('room') ? value : `room${value}`,
);

const RemovedFrom = record({ roomID, idUser: id, idUserExpulsed: id });
const WithPoll = record({ roomID, dataPoll: LivePoll });

/** What happens in live rooms, as the service tells it. */
export const roomEvents = {
  TovreLive_receiveRoomInfo: record({
    roomID,
    idUserReceive: id,
    status: number,
    roomInfo: orNull(RoomInside),
  }),
  TovreLive_roomDeleted: record({ roomID, fromAdmin: flag, msg: text }),

  TovreLive_connectUser: LiveUser,
  TovreLive_connectUserAdmin: LiveUser,
  TovreLive_disconnectUser: record({ roomID, idUser: id, ghost: flag, banned: flag }),

  TovreLive_askHost: SpeakRequest,
  TovreLive_answerHost: record({ roomID, idElseUser: id, action: number }),
  TovreLive_becomeAuditor: record({ roomID, idUser: id, byHost: flag }),
  TovreLive_hostTransfert: record({
    roomID,
    idUserReceive: id,
    datasUser: record({ pseudo: text, profile_img: text }),
  }),
  TovreLive_kickUser: RemovedFrom,
  TovreLive_expulseUser: RemovedFrom,
  TovreLive_askJoin: record({
    roomID,
    idUserSession: id,
    status: number,
    userInfo: orNull(JoinRequest),
  }),

  TovreLive_mute: record({ roomID, idUser: id, status: flag }),
  TovreLive_camera: record({ roomID, idUser: id, cameraStatus: flag }),
  TovreLive_userSpeakStatus: record({ roomID, idUser: id, isSpeakingUser: flag }),
  // The rest of it each device has in its own catalogue.
  TovreLive_sound: record({ roomID, idUser: text, soundInfo: record({ id }) }),

  TovreLive_message: LiveMessage,
  TovreLive_pinMessage: record({ roomID, status: number, message: LiveMessage }),
  TovreLive_deleteMessage: record({ roomID, messageID: id }),

  TovreLive_createPoll: WithPoll,
  TovreLive_endPoll: WithPoll,
  TovreLive_votePoll: record({ roomID, poll: LivePoll }),
  TovreLive_deletePoll: record({ roomID }),
  TovreLive_setLobbyGame: record({
    roomID,
    idUser: id,
    type: number,
    partyData: orNull(LobbyGame),
  }),
};

const Line = record({ candidate: text, sdpMid: textOrNull, sdpMLineIndex: numberOrNull });
const Words = record({ type: kind('offer', 'answer'), sdp: text });

/** From one device to another one. The service may tell it to the whole room. */
const Between = { roomID, idUser: id, idElseUser: text };
export const isForMe = ({ idElseUser }: { idElseUser: string }): boolean =>
  idElseUser === '' || isMe(idElseUser);

/** A member misses this one's voice. */
export const Listens = record(Between);

/** How the devices of two members find a way to each other. */
export const Signalled = record({
  ...Between,
  talk: id,
  signal: changed(
    record({ description: orNull(Words), candidate: orNull(Line) }),
    ({ description, candidate }): Signal | undefined =>
      description ? { description } : candidate ? { candidate } : undefined,
  ),
});

export type RoomEvent = Heard<typeof roomEvents>;
