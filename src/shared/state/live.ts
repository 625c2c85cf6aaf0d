import type { Read } from '../net/shapes';
import { flag, id, list, number, record, text, textOrNull } from '../net/shapes';
import type { Id } from './ids';
import { sameId } from './ids';
import type { SoundInfo } from './records';
import { defineSlice } from './slice';

interface LiveState {
  tovreLiveRooms: RoomInfo[];
  /** The live room that the member is in; null: none. */
  currentLiveData: CurrentLive | null;
  /** Keys of the engine that carries sound and picture. */
  appID: number | null;
  appSign: string | null;
  /** A new balance for the open room to take; -1: none waits. */
  tovreDidoRizire: number;
  /** The member plays a game that was started from a live room. */
  isInGame: boolean;
  /** What the room's chat received meanwhile. */
  isInGameChat: number;
  infosTovreLiveModal: Partial<LiveExtras> | null;
}

export const LiveUser = record({
  roomID: text,
  idUser: id,
  pseudo: text,
  profile_img: text,
  isSpeakingUser: flag,
  /** May speak. */
  coHost: flag,
  isHostRoom: flag,
  muted: flag,
  cameraStatus: flag,
  didoRizire: number,
  /** Staff who is there unseen. */
  ghost: flag,
  asked: flag,
});
export type LiveUser = Read<typeof LiveUser>;

/** An open live room, as the lists show it. */
export const RoomInfo = record({
  id,
  /** "room" followed by the id. */
  roomID: text,
  id_user: id,
  pseudo: text,
  profile_img: text,
  subject: text,
  /** 0 open to everybody, 1 on invitation. */
  liveStatus: number,
  dataUsers: list(LiveUser),
  participants: list(record({ profile_img: text })),
});
export type RoomInfo = Read<typeof RoomInfo>;

export interface CurrentLive {
  roomID: string;
  roomIDInt: string;
  subject: string;
  userHostRoom: string;
  liveStatus: number;
  /** The host, then the speakers, then the listeners. */
  dataUsers: LiveUser[];
  /** Those who ask to speak. */
  dataUsersAsk: { idUser: string; roomID: string; pseudo: string; profile_img: string }[];
  /** Those who ask to come in. */
  usersAskedJoin: { idUser: string; pseudo: string; profileImg: string }[];
  dataUsersAdmin: LiveUser[];
  expulsedUsers: string[];
  /** Chosen by the member: whom not to hear, and how loud the others are. */
  mutedUsers: string[];
  volumeUsers: { idUser: string; volume: number }[];
  /** Newest first. */
  dataMessages: LiveMessage[];
  messagePinned: LiveMessage | null;
  lobbyGames: LobbyGame[];
  poll: LivePoll | null;
  date: number | null;
  dateJoined: number;
  appID: number | null;
  isGhost: boolean;
  isUserAsked: boolean;
  isIntervenant: boolean;
  cameraStatus: boolean;
  /** true: the front camera. */
  cameraSide: boolean;
  /** 0: the member's own voice. */
  voiceUser: number;
}

export interface LiveMessage {
  id: string;
  idUser: string;
  roomID: string;
  pseudo: string;
  profile_img: string;
  message: string;
  type: string;
  /** Pinned, and so left out of the list. */
  hidden: boolean;
}

export interface LobbyGame {
  game: string;
  idUser: string;
  pseudoUser: string;
  profileImgUser: string;
  title: string;
}

export const LivePoll = record({
  id,
  idUser: id,
  pseudo: text,
  profileImg: text,
  subject: text,
  answer1: text,
  answer2: text,
  answer3: textOrNull,
  answer4: textOrNull,
  date: number,
  pollVotes: list(record({ idUser: id, voteNB: number })),
  finished: flag,
});
export type LivePoll = Read<typeof LivePoll>;

/** What a room hands on to its open sheet. */
export interface LiveExtras {
  didoRizire: number;
  sounds: SoundInfo[];
  soundsUserBought: string[];
  voiceUser: number;
  voiceEffectsBought: number[];
  dataVoice: { id: number; name: string; color: string; price: number }[];
}

const initial = (): LiveState => ({
  tovreLiveRooms: [],
  currentLiveData: null,
  appID: null,
  appSign: null,
  tovreDidoRizire: -1,
  isInGame: false,
  isInGameChat: 0,
  infosTovreLiveModal: null,
});

export const tovreLiveReducer = defineSlice(
  initial,
  {
    SET_ROOM_DATA: 'tovreLiveRooms',
    SET_CURRENT_LIVE_DATA: 'currentLiveData',
    SET_TOVRELIVE_POINTS: 'tovreDidoRizire',
    SET_GAME_STATUS: 'isInGame',
    SET_LIVE_CHAT_GAME: 'isInGameChat',
    SEND_INFOS_TOVRELIVE_MODAL: 'infosTovreLiveModal',
  },
  {
    SET_LIVE_KEYS: (
      state,
      { value: { appID, appSign } }: { value: { appID: number; appSign: string } },
    ): LiveState => ({ ...state, appID, appSign }),
    ADD_ROOM_DATA: (state, { value }: { value: RoomInfo }): LiveState =>
      state.tovreLiveRooms.some((room) => room.id === value.id)
        ? state
        : { ...state, tovreLiveRooms: [value, ...state.tovreLiveRooms] },
    DELETE_ROOM_DATA: (state, { value }: { value: Id }): LiveState => ({
      ...state,
      tovreLiveRooms: state.tovreLiveRooms.filter((room) => !sameId(room.id, value)),
    }),
    ADD_ROOM_USER: (state, { value }: { value: LiveUser }) =>
      changeUsers(state, value.roomID, (users) => [value, ...users]),
    DELETE_ROOM_USER: (
      state,
      { value: { roomID, idUser } }: { value: { roomID: string; idUser: Id } },
    ) =>
      changeUsers(state, roomID, (users) => users.filter((user) => !sameId(user.idUser, idUser))),
  },
);

function changeUsers(
  state: LiveState,
  roomID: string,
  change: (users: LiveUser[]) => LiveUser[],
): LiveState {
  return {
    ...state,
    tovreLiveRooms: state.tovreLiveRooms.map((room) =>
      room.roomID === roomID ? { ...room, dataUsers: change(room.dataUsers) } : room,
    ),
  };
}
