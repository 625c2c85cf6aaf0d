import { duel } from '../parties/duel';
import type { Party } from '../parties/party';
import { anyOf } from '../world/random';

const signs = [1, 2, 3];
const rounds = 3;

export const rockPaperScissors = duel({
  name: 'rockPaperScissors',
  title: { FR: 'Pierre Feuille Ciseaux', EN: 'Rock Paper Scissors' },
  prefix: 'RPS',

  /** Sample members choose once the other has, without looking. */
  move(party, me) {
    const theirs = signsOf(party, (idUser) => idUser !== me);
    const round = signsOf(party, (idUser) => idUser === me).length;
    return theirs.length > round ? { item: anyOf(signs), roundNb: round + 1 } : undefined;
  },

  winner(party) {
    const [one, other] = party.players.map((player) => signsOf(party, (id) => id === player));
    if (!one || !other || Math.min(one.length, other.length) < rounds) return undefined;
    // Each sign beats the one before it.
    const results = one.map((sign, round) => (sign - other[round]! + 3) % 3);
    const score = (won: number) => results.filter((result) => result === won).length;
    return score(1) === score(2) ? undefined : party.players[score(1) > score(2) ? 0 : 1];
  },

  snapshot(party, asker) {
    const rounds = signsOf(party, (idUser) => idUser === asker);
    const roundsElseUser = signsOf(party, (idUser) => idUser !== asker);
    const roundNb = Math.max(1, rounds.length);
    return { timer: 10, turn: 'both', partyStatus: 2, roundNb, rounds, roundsElseUser };
  },
});

/** What players have chosen in each round. The last choice counts. */
function signsOf({ moves }: Party, isTheirs: (player: number) => boolean): number[] {
  const chosen: number[] = [];
  for (const { idUser, item, roundNb } of moves) {
    if (isTheirs(Number(idUser))) chosen[Number(roundNb) - 1] = Number(item);
  }
  return chosen;
}
