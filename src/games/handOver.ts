import type { Read } from '../shared/net/shapes';
import { flag, id, lineText, list, numberOr, record, text } from '../shared/net/shapes';

/** Somebody who plays. */
export const Player = record({ idUser: id, pseudo: text, profileImg: text });
export type Player = Read<typeof Player>;

/** What a player tells another one: that they are invited to a game, or that they don't come. */
export const invitationBy = (
  { idUser, pseudo, profileImg }: Player,
  idElseUser: string,
  to?: { game: string; gameFR: string; dataQuizz: object | null },
) => ({
  answer: to ? -1 : 0,
  idUserSession: idUser,
  idElseUser,
  pseudo,
  userProfileImg: profileImg,
  ...(to ?? { game: '', gameFR: '' }),
});

/** Whoever is still invited hears that they aren't. */
export const noLonger = (host: string, concernedUsers: string[]) => ({
  send: 'tovregame_user_invit',
  data: { answer: -2, idUserSession: host, concernedUsers },
});

/** Asks the host how the lobby stands, or whoever is invited whether they have refused. */
export const howItStands = (me: Player, idElseUser: string) => ({
  send: 'tovregame_user_ask_lobby_infos',
  data: { idUserSession: me.idUser, idElseUser },
});

/** A member in the friends' lobby, as the host's device keeps them and tells the others. */
export const LobbyPlayer = record({
  ...Player.entries,
  /** Has the lobby open too. */
  isPresent: flag,
  /** "A", "B" or "C" in a party of teams; empty until chosen. */
  team: text,
});
export type LobbyPlayer = Read<typeof LobbyPlayer>;

/**
 * A quiz or blind test of the community, as far as an invitation is read. It travels whole: the party
 * is made of it.
 */
export const QuizNamed = record({ id, title: lineText, icon: text });
export type QuizNamed = Read<typeof QuizNamed>;

/** How a party of Baccalauréat is played. */
export const BacSettings = record({
  /** Its categories are drawn, not chosen. */
  random: flag,
  /** The five categories. */
  words: list(text),
  rounds: numberOr(1),
  letter: text,
  partyID: text,
});
export type BacSettings = Read<typeof BacSettings>;

/** As devices tell it: earlier versions of the app go by 1 and 0. */
export const tellSettings = (settings: BacSettings | null) =>
  settings && { ...settings, random: Number(settings.random) };

/**
 * What the screen of a game for two is opened with when the friends' lobby launches a party. Without
 * `launchWith` it is an ordinary visit.
 */
export interface DuelHandOver {
  /** The opponent's id. */
  launchWith: string;
  /** On the device that opens the party. */
  hostParty: boolean;
  userSelected: Player;
}

/** The same for the games of a room. */
export interface RoomHandOver {
  /** The host's id. */
  launchWith: string;
  hostParty: boolean;
  /** In the order in which they joined. */
  players: string[];
  /** Teams stand together: first A, then B, then C. */
  playersInfos: LobbyPlayer[];
  /** 1 each for themselves, 2 in teams. */
  partyType?: number;
  partySettings?: BacSettings;
}
