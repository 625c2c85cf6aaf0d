import { changed, id, record, text } from '../net/shapes';

/**
 * The host tells somebody who waits in the lobby that there is no seat left for them, or that they aren't
 * invited any more. Earlier versions of the app go by the guest's own id.
 */
export const sendAway = (host: string, guest: string, isFull = true) => ({
  send: 'tovregame_user_invit',
  data: { answer: -1, idUserSession: guest, host, isFull },
});

/**
 * Whoever asks how the lobby stands once the party has begun was without a line just then. The host's
 * lobby is closed, so that the game answers: by telling the launch again, or by sending them away.
 */
export interface LobbyAsked {
  type: 'lobbyAsked';
  from: string;
  to: string;
}

const Asked = changed(
  record({ idUserSession: id, idElseUser: text }),
  ({ idUserSession: from, idElseUser: to }): LobbyAsked => ({ type: 'lobbyAsked', from, to }),
);

/** The events of the service that the game hears. */
export const lobbyQuestions = {
  tovregame_user_online: Asked,
  tovregame_user_ask_lobby_infos: Asked,
};
