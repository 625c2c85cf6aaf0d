import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { randomBetween, randomInt } from '../../shared/basics/chance';
import type { Read } from '../../shared/net/shapes';
import type { BacPlay } from '../baccalaureat/rules';
import { bacRules } from '../baccalaureat/rules';
import type { Answer, Bac } from '../baccalaureat/table';
import { bacTable, noAnswers } from '../baccalaureat/table';
import type { LobbyPlayer } from '../handOver';
import type { MemoPlay } from '../memo/rules';
import { memoRules } from '../memo/rules';
import type { PresidentPlay } from '../president/rules';
import { presidentRules } from '../president/rules';
import { canPlay } from '../uno/cards';
import type { UnoPlay } from '../uno/rules';
import { isFree, unoRules } from '../uno/rules';
import type { VevaPlay } from '../veva/rules';
import { vevaRules } from '../veva/rules';
import type { VovuvorPlay } from '../vovuvorAded/rules';
import { vovuvorAdedRules } from '../vovuvorAded/rules';
import type { Room, RoomEvent, RoomRules } from './game';
import { tryRoom } from './tryRoom';

/*
 * Whole parties whose players lose their lines for 2 to 45 seconds around the end. Chance goes by seeds: a party
 * that fails fails again.
 */
mock.timers.enable({ apis: ['setTimeout', 'setInterval', 'Date'], now: 1e9 });

function seed(start: number): void {
  let state = start * 7919 + 1;
  Math.random = () => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647;
}

/** Of each game and number of players. */
const runs = Number(process.env.RUNS ?? 40);

type Data = Record<string, unknown>;
type Tell = (name: string, data: object) => void;

interface Game<Table, Play extends { type: string }> {
  rules: RoomRules<Table, Play>;
  counts: readonly number[];
  /** Seconds until about which it ends. */
  lasts: number;
  /** The service leads, second by second: true once it is over. */
  leads?: (tell: Tell, second: number, party: Data, gone: ReadonlySet<string>) => boolean;
  plays?: (room: Room<Table>) => Play | null;
  opened?: (id: string, count: number) => Partial<Room<Table>>;
  /** What all have to agree on. */
  result?: (room: Room<Table>) => unknown;
}

/** How it has ended for those who haven't left, and how much was said in the last minute. */
function party<Table, Play extends { type: string }>(game: Game<Table, Play>, count: number) {
  const { rules, lasts, leads, plays, opened } = game;
  let begun: Data | null = null;
  let said = 0;
  const gone = new Set<string>();
  const room = tryRoom(rules, count, {
    serves(name, data, from) {
      if (from) said += 1;
      if (name === 'start_party') begun ??= data as Data;
    },
    opened: opened && ((id) => opened(id, count)),
  });
  if (opened) for (const phone of room.phones) phone.tell({ type: 'find' } as RoomEvent<Table>);
  else room.begin();
  const breaks = room.phones.flatMap((_, at) =>
    Array.from({ length: randomInt(3) }, () => {
      const from = randomBetween(Math.max(7, lasts - 40), lasts + 5);
      return { id: `${at + 1}`, from, until: from + randomBetween(2, 45) };
    }),
  );

  let second = 0;
  let isOver = false;
  for (let at = 0; at < 400; at += 0.25) {
    mock.timers.tick(250);
    if (at === 340) said = 0;
    if (at % 1) continue;
    for (const { id, from, until } of breaks) {
      if (at === from && !gone.has(id)) room.cut(id);
      if (at === from) gone.add(id);
      const isBack = breaks.every((one) => one.id !== id || at < one.from || at >= one.until);
      if (at === until && isBack && gone.delete(id)) room.mend(id);
    }
    if (begun && leads && !isOver && at > 10) {
      isOver = leads(room.tell, (second += 1), begun, gone);
    }
    for (const phone of room.phones) {
      const now = phone.state();
      const play = now.stage === 'playing' && !gone.has(now.me.idUser) && plays?.(now);
      if (play) phone.tell(play);
    }
  }
  room.end();
  const still = room.rooms().filter(({ isUserLeave }) => !isUserLeave);
  const ends = still.map((now) => {
    const result = game.result?.(now) ?? now.winners ?? [];
    return JSON.stringify([now.stage, result]);
  });
  return { ends: [...new Set(ends)], said };
}

const playersOf = ({ playersInfos }: Data) => playersInfos as Data[];

const veva: Game<Read<typeof vevaRules.table>, VevaPlay> = {
  rules: vevaRules,
  counts: [2, 4],
  lasts: 45,
  leads(tell, second, party) {
    const { partyID } = party;
    const [first] = playersOf(party);
    const playersInfos = playersOf(party).map((one) => {
      const isHit = second > 30 && one !== first;
      return { ...one, X: second % 15, dead: Number(isHit), lives: isHit ? 0 : 3 };
    });
    tell('progress_game', { partyID, playersInfos, game: [] });
    if (second > 34) tell('end_party', { partyID });
    return second > 34;
  },
};

const vovuvorAded: Game<Read<typeof vovuvorAdedRules.table>, VovuvorPlay> = {
  rules: vovuvorAdedRules,
  counts: [2],
  lasts: 45,
  leads(tell, second, party) {
    const { partyID } = party;
    tell('progress_game', { partyID, cars: [] });
    if (second > 34) tell('end_party', { partyID, winnerPlayerNB: 1 });
    return second > 34;
  },
};

const memo: Game<Read<typeof memoRules.table>, MemoPlay> = {
  rules: memoRules,
  counts: [2, 3],
  lasts: 60,
  leads(tell, second, { roomID }) {
    const suite = Array.from({ length: Math.ceil(second / 15) }, () => 1);
    const round = { roomID, suite, currentRound: suite.length, timeToPlay: 14_000 };
    if (second % 15 === 1 && second < 50) tell('SERVER_NEXT_ROUND', round);
    if (second === 50) tell('SET_END_PARTY', { roomID, userIDWinner: 1 });
    return second === 50;
  },
};

/** Whoever is gone is out at once; who is left alone has won, and the service says no more. */
const president: Game<Read<typeof presidentRules.table>, PresidentPlay> = {
  rules: presidentRules,
  counts: [3, 4],
  lasts: 45,
  leads(tell, second, party, gone) {
    const { partyID, userTurn } = party;
    party.playersInfos = playersOf(party).filter(({ idUser }) => !gone.has(String(idUser)));
    const { playersInfos } = party;
    const winners = playersOf(party).map(({ idUser }) => idUser);
    if (winners.length < 2) return true;
    const told = { userTurn, playersInfos, timer: 15 };
    if (second < 35) tell('PARTY_TIMER', { partyID, partyInfos: told });
    else tell('user_play', { partyID, partyInfos: { ...told, winners, isEndParty: true } });
    return second > 34;
  },
};

const uno: Game<Read<typeof unoRules.table>, UnoPlay> = {
  rules: unoRules,
  counts: [2, 3],
  lasts: 60,
  plays(room) {
    const { table, me } = room;
    if (table.userTurn !== me.idUser || randomInt(2)) return null;
    if (table.isChoosing) return { type: 'choose', color: 'R' };
    if (!isFree(room)) return null;
    const cards = table.hands[me.idUser] ?? [];
    const indexCard = cards.findIndex((card) => canPlay(table, cards, card));
    return indexCard < 0 ? { type: 'draw' } : { type: 'lay', indexCard };
  },
};

const partySettings = { random: true, words: [], rounds: 1, letter: 'B', partyID: '7' };
const baccalaureat: Game<Bac, BacPlay> = {
  rules: bacRules,
  counts: [3],
  lasts: 90,
  opened(me, count) {
    const players = Array.from({ length: count }, (_, at) => `${at + 1}`);
    const playersInfos = players.map((idUser) => ({ idUser })) as LobbyPlayer[];
    const hostParty = me === '1';
    return {
      friends: { launchWith: '1', hostParty, players, playersInfos, partySettings },
      table: bacTable({ partySettings })!,
    };
  },
  plays({ table, me, playersInfos }) {
    const { phase, answers, statusPageVotes, showResults, timer } = table;
    const wordsOf = (id: string) => answers[id] ?? noAnswers;
    const category = wordsOf(me.idUser).findIndex(({ word }) => !word) + 1;
    if (phase === 'words' && category && timer < 56 - 8 * category) {
      return { type: 'write', category, word: 'Bu' };
    }
    const author = playersInfos[statusPageVotes]!.idUser;
    if (phase !== 'votes' || showResults || author === me.idUser) return null;
    const isOpen = ({ word, judges }: Answer) => word !== '' && !judges.includes(me.idUser);
    const open = wordsOf(author).findIndex(isOpen) + 1;
    return open ? { type: 'judge', author, category: open, isValid: randomInt(3) > 0 } : null;
  },
  result: ({ table }) => table.ranksFinal.map(({ idUser, nbPoints }) => [idUser, nbPoints]),
};

test('whoever loses their line around the end of a party reads the same as all others, and then it is quiet', () => {
  const faults: string[] = [];
  function check<Table, Play extends { type: string }>(game: Game<Table, Play>): void {
    for (const count of game.counts) {
      for (let run = 0; run < runs; run += 1) {
        seed(run);
        const { ends, said } = party(game, count);
        const isSame = ends.length < 2 && !ends.some((end) => !end.startsWith('["end"'));
        if (!isSame || said) faults.push(`${game.rules.key} ${count} #${run}: ${ends} ${said}`);
      }
    }
  }
  check(veva);
  check(vovuvorAded);
  check(memo);
  check(president);
  check(uno);
  check(baccalaureat);
  assert.deepEqual(faults, []);
});
