import type { Party } from '../parties/party';
import { room } from '../parties/room';
import { anyOf } from '../world/random';

interface Round {
  roomID: unknown;
  currentRound: number;
  /** Who hasn't repeated the colours yet. */
  awaited: Set<number>;
}

/** What each party is at. */
const rounds = new WeakMap<Party, Round>();

/** Milliseconds in which the app introduces the players. */
const OPENING = 8000;

/** The colours are one more in each round. Whoever errs or stays silent is out; the last one wins. */
export const memo = room({
  name: 'memo',
  title: 'Memo',
  prefix: 'MEMO',
  sizes: [2, 3, 4, 5, 6, 7, 8, 9, 10],

  move(party, me) {
    const { roomID, currentRound, awaited } = rounds.get(party) ?? {};
    if (!awaited?.has(me)) return undefined;
    return { roomID, currentRound, eliminated: Math.random() < Number(currentRound) / 20 };
  },

  begin(party) {
    const roomID = party.start?.roomID;
    const still = new Set(party.players);
    const suite: (number | undefined)[] = [];
    let { awaited, currentRound }: Round = { roomID, currentRound: 0, awaited: new Set() };
    let close = () => {};

    function next() {
      suite.push(anyOf([1, 2, 3, 4]));
      currentRound += 1;
      awaited = new Set(still);
      rounds.set(party, { roomID, currentRound, awaited });
      const showing = 1000 * (suite.length + 1);
      const time = showing + 1000 * (suite.length + 6);
      const timeToPlay = currentRound === 1 ? time + OPENING : time;
      party.tell('SERVER_NEXT_ROUND', { roomID, suite, currentRound, timeToPlay });
      party.think(showing);
      close = party.timers.after(time, () => [...awaited].forEach(putOut));
    }

    function putOut(idUser: number) {
      if (party.timers.ended || !still.delete(idUser)) return;
      party.tell('user_play', { idUser, roomID, currentRound, eliminated: true });
      if (still.size > 1) return answered(idUser);
      const [userIDWinner = idUser] = still;
      party.won([userIDWinner]);
      party.tell('SET_END_PARTY', { roomID, userIDWinner });
      party.timers.end();
    }

    function answered(idUser: number) {
      if (!awaited.delete(idUser) || awaited.size) return;
      close();
      party.timers.after(1500, next);
    }

    party.timers.after(OPENING, next);
    party.timers.every(1000, () =>
      [...still].filter((id) => !party.players.includes(id)).forEach(putOut),
    );
    return {
      user_play(data, from) {
        if (Number(data.currentRound) !== currentRound || !awaited.has(from)) return;
        if (data.eliminated) return putOut(from);
        party.tell('user_play', data);
        answered(from);
      },
    };
  },
});
