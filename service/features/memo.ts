import type { Sent } from '../parties/game';
import type { Party } from '../parties/party';
import { room } from '../parties/room';
import { anyOf } from '../world/random';

interface Round {
  roomID: unknown;
  currentRound: number;
  suite: readonly number[];
  /** Who hasn't repeated the colours yet, and who hasn't erred so far. */
  awaited: ReadonlySet<number>;
  still: ReadonlySet<number>;
  closesAt: number;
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

  snapshot(party) {
    const { currentRound = 0, suite, awaited, still, closesAt = 0 } = rounds.get(party) ?? {};
    const { roomID, playersInfos } = party.start as { roomID: unknown; playersInfos: Sent[] };
    return {
      ...{ partyStatus: 2, partyID: party.id, roomID, players: party.players },
      ...{ currentRound, suite, timer: Math.max(0, Math.round((closesAt - Date.now()) / 1000)) },
      playersInfos: playersInfos.map((one) => ({
        ...one,
        finishedRound: currentRound - Number(!!awaited?.has(Number(one.idUser))),
        eliminated: still?.has(Number(one.idUser)) === false,
      })),
    };
  },

  begin(party) {
    const roomID = party.start?.roomID;
    const still = new Set(party.players);
    const suite: number[] = [];
    let awaited = new Set<number>();
    let currentRound = 0;
    let close = () => {};
    let end: Sent | undefined;

    function next() {
      suite.push(anyOf([1, 2, 3, 4])!);
      currentRound += 1;
      awaited = new Set(still);
      const showing = 1000 * (suite.length + 1);
      const time = showing + 1000 * (suite.length + 6);
      const closesAt = Date.now() + time;
      rounds.set(party, { roomID, currentRound, suite, awaited, still, closesAt });
      party.tell('SERVER_NEXT_ROUND', round());
      party.think(showing);
      close = party.timers.after(time, () => [...awaited].forEach(putOut));
    }

    function round() {
      const { closesAt = 0 } = rounds.get(party) ?? {};
      const left = closesAt - Date.now();
      const timeToPlay = currentRound === 1 ? left + OPENING : left;
      return { roomID, suite, currentRound, timeToPlay };
    }

    function putOut(idUser: number) {
      if (party.timers.ended || !still.delete(idUser)) return;
      party.tell('user_play', { idUser, roomID, currentRound, eliminated: true });
      if (still.size > 1) return answered(idUser);
      const [userIDWinner = idUser] = still;
      party.won([userIDWinner]);
      end = { roomID, userIDWinner };
      party.tell('SET_END_PARTY', end);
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
      /** They may have missed how it goes on, and no other player may be there to tell them. */
      connected(_, from) {
        if (end) party.tellOne(from, 'SET_END_PARTY', end);
        else if (currentRound) party.tellOne(from, 'SERVER_NEXT_ROUND', round());
      },
      user_play(data, from) {
        if (Number(data.currentRound) !== currentRound || !awaited.has(from)) return;
        if (data.eliminated) return putOut(from);
        party.tell('user_play', data);
        answered(from);
      },
    };
  },
});
