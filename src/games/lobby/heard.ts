import type { Shape } from '../../shared/net/shapes';
import {
  changed,
  flag,
  id,
  kind,
  list,
  nameText,
  number,
  numberOr,
  orNull,
  otherwise,
  record,
  text,
  twofold,
} from '../../shared/net/shapes';
import { getState } from '../../shared/state/store';
import { BacSettings, LobbyPlayer, QuizNamed } from '../handOver';
import type { LobbyEvent } from './lobby';

/** What others in the lobby say, as its events. */
export const lobbyHears: Record<string, Shape<LobbyEvent>> = {
  tovregame_user_online: changed(
    record({
      idUserSession: id,
      idElseUser: text,
      pseudo: text,
      profileImg: text,
      /** From the host alone, who may give back the guest's own name. */
      userSelected: orNull(record({ pseudo: text, profile_img: text, nom: nameText })),
      playersInfos: list(LobbyPlayer),
      partyType: numberOr(1),
      dataQuizz: orNull(QuizNamed),
      partySettings: orNull(BacSettings),
    }),
    ({ idUserSession: id, idElseUser: to, playersInfos: players, userSelected, ...said }) => {
      const { pseudo, profileImg: profile_img, ...more } = said;
      return {
        type: 'online',
        from: { id, pseudo, profile_img, ...userSelected },
        to,
        isInLive: isInLive(id),
        told: players.length ? { players, ...more } : null,
      };
    },
  ),

  tovregame_user_invit: (value) => {
    const said = Answer(value);
    if (!said) return undefined;
    const { answer, idUserSession: from, idElseUser: to, host, isFull, game } = said;
    if (answer === 0) return { type: 'left', from, to };
    if (answer === -2) return { type: 'uninvites', from, concerned: said.concernedUsers };
    if (answer !== -1) return undefined;
    if (!to) return { type: 'sentAway', guest: from, host, isFull };
    const person = { id: from, pseudo: said.pseudo, profile_img: said.userProfileImg };
    return { type: 'invitedBy', person, to, game };
  },

  tovregame_user_params: changed(
    record({ idUser: id, type: kind('chooseTeam'), action: number, team: text }),
    ({ idUser: from, action, team }) => ({ type: 'team', from, team: action === 1 ? team : '' }),
  ),

  tovregame_ask_online_confirm: changed(
    record({ idUserSession: id, usersConcernedID: list(id) }),
    ({ idUserSession: from, usersConcernedID: concerned }) => ({ type: 'asked', from, concerned }),
  ),
  tovregame_online_confirm: changed(
    record({ idUserSession: id, idElseUser: id }),
    ({ idUserSession: from, idElseUser: to }) => ({ type: 'confirmed', from, to }),
  ),
  tovregame_user_ask_lobby_infos: changed(
    record({ idUserSession: id, idElseUser: id }),
    ({ idUserSession: from, idElseUser: to }) => ({ type: 'stateAsked', from, to }),
  ),
  tovregame_user_receive_lobby_infos: changed(
    record({
      idUserSession: id,
      idElseUser: id,
      /** Earlier versions of the app don't tell it. */
      game: text,
      infosLobby: record({
        playersInfos: list(LobbyPlayer),
        partySettings: orNull(BacSettings),
      }),
    }),
    ({ idUserSession: from, idElseUser: to, game, infosLobby }) => {
      const { playersInfos: players, partySettings } = infosLobby;
      return {
        type: 'stateTold',
        from,
        to,
        game,
        told: { players, ...(partySettings && { partySettings }) },
      };
    },
  ),
  tovregame_party_launch: changed(
    record({
      idUserSession: id,
      idElseUser: text,
      usersConcerned: list(LobbyPlayer),
      partyType: numberOr(1),
    }),
    ({ idUserSession: from, idElseUser: to, usersConcerned: players, partyType }) => ({
      type: 'launched',
      from,
      to,
      players,
      partyType,
    }),
  ),

  GameQuizBTestEvent: (value) => QuizCreated(value) ?? QuizGoesOn(value),
};

const QuizCreated: Shape<LobbyEvent> = changed(
  record({
    type: kind('launchPrivateParty'),
    idUserHost: id,
    dataParty: twofold(record({ partyID: text, typeContent: text, idContent: id }), anything),
  }),
  ({ idUserHost: host, dataParty: [named, dataParty] }) => ({
    type: 'partyCreated',
    host,
    party: { ...named, dataParty },
  }),
);

/** That it was created is told once; whoever was without a line then hears the party itself. */
const QuizGoesOn: Shape<LobbyEvent> = changed(
  record({
    type: kind('startParty', 'startRound'),
    dataParty: twofold(
      record({
        gameType: kind('private'),
        partyID: text,
        typeContent: text,
        idContent: id,
        dataUsers: list(record({ idUser: id, isLeft: flag })),
      }),
      anything,
    ),
  }),
  ({ dataParty: [{ partyID, typeContent, idContent, dataUsers }, dataParty] }) => ({
    type: 'partyGoesOn',
    // Who has left it stays listed, and may sit in another lobby meanwhile.
    players: dataUsers.filter(({ isLeft }) => !isLeft).map(({ idUser }) => idUser),
    party: { partyID, typeContent, idContent, dataParty },
  }),
);

const Answer = record({
  answer: number,
  idUserSession: id,
  idElseUser: text,
  game: text,
  pseudo: text,
  userProfileImg: text,
  host: text,
  concernedUsers: list(id),
  isFull: otherwise(flag, true),
});

/** The quiz's own screen reads it. */
function anything(value: unknown): object | undefined {
  return typeof value === 'object' && value !== null ? value : undefined;
}

function isInLive(member: string): boolean {
  const live = getState().tovreLiveReducer.currentLiveData;
  return !!live?.dataUsers.some(({ idUser }) => idUser === member);
}
