import type { Feature } from '../feature';
import { answerFor, frame, passing } from './frame';
import type { Game } from './game';
import type { Hall } from './hall';

/**
 * A game for two. Those who look for an opponent are proposed to each other. One accepts, the other opens
 * the party, and the one who accepted begins. Friends open theirs at once.
 */
export function duel(game: Game): Feature {
  return frame(
    { ...game, moves: 'play' },
    {
      SET_NEW_PLAYER_LOBBY(heard) {
        const { hall } = heard;
        hall.seek(heard, {
          sizes: [2],
          countdown: 0,
          onMeet: (players) => {
            const [idUser, idElseUser] = players;
            hall.tell(players, 'RECEIVE_PLAYER_TO_PLAY', { idUser, idElseUser });
          },
        });
      },

      SEND_READY_TO_PLAY({ hall, from, data }) {
        const other = Number(data.idElseUser);
        if (!hall.haveMet(from, other)) return;
        if (hall.isSample(other)) openAs(hall, other, from);
        else hall.tell([other], 'ASK_TO_PLAY', { idElseUser: from, dataUser: card(hall, from) });
      },

      set_party(heard) {
        const { hall, from, data } = heard;
        const party = hall.parties.get(Number(data.partyID));
        if (!party?.entrants.includes(from)) return;
        // An opponent who comes late is told again.
        if (!party.start) hall.begin(party, data);
        hall.pass('set_party', heard);
      },

      ...passing('confirm_user_is_active'),
      send_user_is_active(heard) {
        const { hall, from, data } = heard;
        hall.pass('send_user_is_active', heard);
        answerFor(heard, data.idUserReceive, (idUserSend, { id }) => [
          'confirm_user_is_active',
          { idUserSend, idUserReceive: from, partyID: id },
        ]);
      },
    },
  );
}

/** A sample member opens the party, so that the member begins. */
function openAs(hall: Hall, sample: number, member: number): void {
  const party = hall.open(sample, [sample, member], false);
  if (!party) return;
  const start = {
    ...card(hall, sample),
    idUserSend: sample,
    idElseUser: member,
    partyID: party.id,
    newVersion: 1,
    withFriend: false,
    ...hall.game.draw?.(),
  };
  hall.begin(party, start);
  hall.tell([member], 'set_party', start);
}

/** In duels the name stands under `pseudoUser`. */
function card(hall: Hall, member: number) {
  const { pseudo: pseudoUser, ...rest } = hall.card(member);
  return { ...rest, pseudoUser };
}
