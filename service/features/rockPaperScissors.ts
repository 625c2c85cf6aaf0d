import { duel } from '../parties/duel';
import type { Party } from '../parties/party';
import { anyOf } from '../world/random';

const signs = [1, 2, 3];
const rounds = 3;
/** Seconds to choose, and those from one round to the next. */
const choosing = 10;
const round = 17;
/** When the first one began. */
const begun = new WeakMap<Party, number>();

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

  begin(party) {
    begun.set(party, Date.now() + 4500);
    return {};
  },

  snapshot(party) {
    const passed = Math.max(0, (Date.now() - begun.get(party)!) / 1000);
    return {
      timer: Math.max(0, Math.round(choosing - (passed % round))),
      partyStatus: 2,
      roundNb: Math.min(rounds, 1 + Math.floor(passed / round)),
    };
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
