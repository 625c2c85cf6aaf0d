import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { tryParty } from '../../shared/ask/tryParty';
import type { Read } from '../../shared/net/shapes';
import { gameEvents } from '../frame/gameEvents';
import type { MemoPlay } from '../memo/rules';
import { memoRules } from '../memo/rules';
import type { PresidentPlay } from '../president/rules';
import { presidentRules } from '../president/rules';
import type { Color, Move } from '../uno/cards';
import { canPlay, play } from '../uno/cards';
import type { UnoPlay } from '../uno/rules';
import { isFree, unoRules, unoTable } from '../uno/rules';
import type { VevaPlay } from '../veva/rules';
import { vevaRules } from '../veva/rules';
import type { Room, RoomAct, RoomEvent, RoomRules } from './game';
import { roomEvents } from './game';
import { noParty } from './meet';
import { goesOn } from './party';
import { roomStep } from './step';

/*
 * Whole parties of a phone with this version, "1", and one with an earlier version, "2". That one asks
 * how it stands once, tells what it always told, and takes over what it is told field by field.
 */
mock.timers.enable({ apis: ['setTimeout', 'setInterval', 'Date'], now: 1e9 });

type Data = Record<string, unknown>;
type Tell = (name: string, data: object) => void;
const players = ['1', '2'].map((idUser) => ({ idUser, pseudo: `p${idUser}`, profileImg: '' }));
const partyID = 9;
const is = (one: unknown, other: unknown) => String(one) === String(other);

/** What is played: how this version's member does, and all that the earlier version knows of it. */
interface Game<Table, Play extends { type: string }> {
  rules: RoomRules<Table, Play>;
  plays: (room: Room<Table>) => Play | null;
  /** What the party begins with, whoever launches it. */
  deal: Data;
  /** What the earlier version tells and takes over. */
  fields: string;
  /** Milliseconds that it waits for who is gone: none, and it forgets them; without it the service does. */
  grace?: number;
  /** It goes on at once without who is gone, and leaves by itself where nobody answers for so long. */
  patience?: number;
  /** What the service does itself; true where nobody else hears it. `loser` is to lose. */
  serves?: (tell: Tell, loser: string) => (name: string, data: Data) => boolean;
  hears: (phone: Earlier, name: string, data: Data) => void;
  acts?: (phone: Earlier) => void;
}

class Earlier {
  known: Data = { players: [1, 2] };
  isOn = false;
  winner = '';
  closedAt = 0;
  private gone: NodeJS.Timeout | undefined;
  private lost: NodeJS.Timeout | undefined;

  constructor(
    readonly game: Pick<Game<never, never>, 'fields' | 'grace' | 'patience' | 'hears'>,
    readonly say: Tell,
    readonly report: () => void,
  ) {}

  hear(name: string, data: Data): void {
    const { known, game } = this;
    const isAsked = is(data.idElseUser, 2) && (known.players as unknown[]).some((id) => is(id, 1));
    const fields = game.fields.split(' ');
    if (name === 'start_party') {
      this.known = { ...(data.data as Data), players: known.players, partyStatus: 2 };
      setTimeout(() => (this.isOn = true), 4000);
    } else if (name === 'ASK_INFOS_CURRENT_PARTY') {
      clearTimeout(this.gone);
      const infosParty = Object.fromEntries(fields.map((field) => [field, known[field]]));
      if (isAsked) this.say(`SENDED_INFOS_CURRENT_PARTY`, { idUser: 2, idElseUser: 1, infosParty });
    } else if (name === 'SENDED_INFOS_CURRENT_PARTY' && isAsked) {
      clearTimeout(this.lost);
      const told = data.infosParty as Data;
      // It would stay on its board for good.
      if (told.partyStatus === -1) this.isOn = false;
      const missing = fields.filter((field) => told[field] === undefined);
      assert.deepEqual(missing, [], 'all that an earlier version takes over');
      for (const field of fields) known[field] = told[field];
    } else if (name === 'DELETE_PLAYER' && is(data.idUser, 1)) {
      if (game.patience) this.end('2');
      if (game.grace === 0) known.players = [2];
      if (game.grace) this.gone = setTimeout(() => this.end('2'), game.grace);
    } else if (this.isOn) game.hears(this, name, data);
  }

  readonly end = (winner: string): void => {
    if (this.winner) return;
    this.winner = winner;
    this.isOn = false;
    this.known.partyStatus = -1;
    if (winner === '2') this.report();
  };

  back(): void {
    this.known.userTurn = this.game.grace ? 0 : false;
    // Whoever was away for too long has left.
    const isLate = this.game.grace !== undefined && Date.now() - this.closedAt > 10_000;
    if (isLate) return this.end('1');
    this.say('ASK_INFOS_CURRENT_PARTY', { idUser: 2, idElseUser: 1 });
    const { patience } = this.game;
    if (patience) this.lost = setTimeout(() => this.end('1'), patience);
  }
}

/**
 * Who is away from which second on; an earlier version doesn't notice that its line `breaks`. Where they are
 * `kept`, the service takes nobody for gone.
 */
interface How {
  launcher: string;
  away?: string;
  seconds?: number;
  from?: number;
  breaks?: boolean;
  kept?: boolean;
}

/** Who has won for each of the two, who reports it, and the second in which it was decided. */
function party<Table, Play extends { type: string }>(
  game: Game<Table, Play>,
  { launcher, away = '', seconds = 0, from = 12, breaks = false, kept = false }: How,
): [own: string | undefined, earlier: string, reports: string[], decided: number] {
  const rules = { ...game.rules, deal: () => game.deal };
  const reports: string[] = [];
  const lines = new Set(['1', '2']);
  let decided = 0;

  const tell: Tell = (name, data) => {
    const told = JSON.parse(JSON.stringify(data)) as Data;
    const heard = name === 'start_party' ? { data: told, playersConcerned: [1, 2] } : told;
    const there = [...lines];
    setTimeout(() => {
      if (there.includes('1') && lines.has('1')) phone.hear(`${rules.prefix}_${name}`, heard);
      if (there.includes('2') && lines.has('2')) earlier.hear(name, heard);
    }, 50);
  };
  const serve = game.serves?.(tell, away[0] ?? '2');
  const send = (by: string) => (name: string, data: object) => {
    const { partyID: named = partyID } = data as Data;
    assert.equal(named, partyID, 'the service may look for the party by its number as it came');
    if (lines.has(by) && !serve?.(name, data as Data)) tell(name, data);
  };

  const earlier = new Earlier(game as never, send('2'), () => reports.push('2'));

  // This version's phone, as its screen runs it.
  const common = { hasPenality: false, launchInstantly: false, friends: null, partyType: 1 };
  const phone = tryParty<Room<Table>, Play | RoomEvent<Table>, RoomAct>(
    {
      start: {
        ...{ ...noParty, ...common, currentParties: [], stage: 'lobby' },
        ...{ me: { ...players[0]!, nom: '' }, players: ['1', '2'], playersInfos: players },
        table: rules.table({})!,
      },
      step: (now, event) => roomStep(rules, now, event),
      goesOn: (now) => goesOn(rules, now),
      hears: { ...gameEvents(rules.prefix, roomEvents(rules.table)), ...rules.hears },
    },
    {
      send: (name, data) => send('1')(name.replace(`${rules.prefix}_`, ''), data),
      act(act) {
        if (act.do === 'open') phone.tell({ type: 'opened', partyID });
        if (act.do !== 'post' || act.action !== 'setPartyWinner') return;
        if (act.fields.onlyGetStats !== 1) reports.push('1');
      },
      // It asks by a timer.
      renew: () => assert.fail(),
    },
  );

  phone.line(true);
  phone.hear(`${rules.prefix}_SET_NEW_PLAYER_LOBBY`, { dataUsers: players });
  const start = { idUserSend: 2, partyID, playersSort: [1, 2], playersInfos: players };
  if (launcher === '1') phone.tell({ type: 'launch' });
  else send('2')('start_party', { ...start, ...game.deal });
  for (
    let passed = 0;
    passed < 200_000 && !(phone.state().stage === 'end' && earlier.winner);
    passed += 100
  ) {
    mock.timers.tick(100);
    const at = passed / 1000;
    if (phone.state().winners && !decided) decided = at;
    for (const id of at === from ? away : '') {
      lines.delete(id);
      if (!kept) tell('DELETE_PLAYER', { idUser: id });
      if (id === '1') phone.line(false);
      else earlier.closedAt = Date.now();
    }
    for (const id of at === from + seconds ? away : '') {
      lines.add(id);
      if (id === '2') {
        if (!breaks) earlier.back();
      } else phone.line(true);
    }
    if (at % 0.5) continue;
    const own = lines.has('1') ? game.plays(phone.state()) : null;
    if (own) phone.tell(own);
    if (lines.has('2') && earlier.isOn) game.acts?.(earlier);
  }
  phone.end();
  const room = phone.state();
  return [room.isUserLeave ? '2' : room.winners?.[0], earlier.winner, reports, decided];
}

const hand = (player: number, cards: string) => ({
  ...players[player - 1]!,
  cards: cards.split(' '),
});

/** The earlier version lays cards by itself, and hands out four of them a second after the colour. */
function lay(phone: Earlier, move: Move): void {
  const { known } = phone;
  const next = play(unoTable(known)!, ['1', '2'], move);
  assert.ok(next, `the earlier version isn't ready for ${JSON.stringify(move)}`);
  const { hands, typeCardJoker, ...told } = next;
  Object.assign(known, told, {
    playersInfos: players.map((one) => ({ ...one, cards: hands[one.idUser] })),
    typeCardJoker: typeCardJoker || known.typeCardJoker,
    ...(move.is !== 'draw' && { choosedColorJoker: move.is === 'color' ? 'red' : 0 }),
  });
  if (!hands[move.idUser]!.length) phone.end(move.idUser);
}

const better = '6R 7V 3B 5R 8Y 1B 4V';
const unoDeal = {
  userTurn: 1,
  cardsDraw: [...'0123456789'].flatMap((face) => [`${face}B`, `${face}V`, `${face}Y`]),
  playersInfos: [hand(1, 'Plus4 7R 3R 5V 9B 1Y 2R'), hand(2, better)],
};
const uno: Game<Read<typeof unoTable>, UnoPlay> = {
  rules: unoRules,
  grace: 10_000,
  deal: unoDeal,
  plays(room) {
    const { table } = room;
    if (table.isChoosing && table.userTurn === '1') return { type: 'choose', color: 'R' };
    const cards = table.hands['1'] ?? [];
    const indexCard = cards.findIndex((card) => canPlay(table, cards, card));
    if (room.stage !== 'playing' || !isFree(room)) return null;
    return indexCard < 0 ? { type: 'draw' } : { type: 'lay', indexCard };
  },
  fields:
    'partyStatus partyID cardsDraw cardsPlayed turnDirection userTurn playersSort players playersInfos ' +
    'timer nbCardsJokerToGive numberCurrent colorCurrent drawInfos positionCard choosedColorJoker ' +
    'alreadyGotCardsFromActionsCards nbCardsJoker typeCardJoker turnDirectionInfos cardsPlayedShowed',
  hears(phone, name, { card, indexCard, drawed, choosedColor, idUser }) {
    if (name !== 'user_play' || !is(idUser, 1)) return;
    const by = { idUser: '1' };
    if (choosedColor) {
      const move = { is: 'color', ...by, color: choosedColor as Color } as const;
      const isFour = unoTable(phone.known)!.typeCardJoker === 'Plus4';
      if (isFour) setTimeout(() => lay(phone, move), 1000);
      else lay(phone, move);
    } else if (drawed) lay(phone, { is: 'draw', ...by });
    else lay(phone, { is: 'card', ...by, card: card as string, indexCard: indexCard as number });
  },
  acts(phone) {
    const table = unoTable(phone.known)!;
    if (table.userTurn !== '2') return;
    const by = { idUser: '2' };
    const cards = table.hands['2']!;
    const indexCard = cards.findIndex((each) => canPlay(table, cards, each));
    const card = cards[indexCard];
    const tell = (data: object) => phone.say('user_play', { ...by, drawed: false, ...data });
    if (table.typeCardJoker) {
      tell({ indexCard: 'choosedColor', choosedColor: 'B' });
      lay(phone, { is: 'color', ...by, color: 'B' });
    } else if (card) {
      tell({ card, indexCard });
      lay(phone, { is: 'card', ...by, card, indexCard });
    } else {
      tell({ indexCard: 0, drawed: true });
      lay(phone, { is: 'draw', ...by });
    }
  },
};

/** Three rounds; the service waits for both. */
const memo: Game<Read<typeof memoRules.table>, MemoPlay> = {
  rules: memoRules,
  deal: { roomID: 5 },
  plays({ table }) {
    const pad = table.suite[table.suitePlayed.length];
    return table.userTurn && pad ? { type: 'press', pad } : null;
  },
  fields:
    'partyStatus partyID userTurn players playersInfos timer goodAnswer currentRound suite suitePlayed ' +
    'showUsersInfo',
  serves(tell, loser) {
    const done = new Set<unknown>();
    let currentRound = 0;
    const next = () => {
      done.clear();
      currentRound += 1;
      const userIDWinner = 3 - Number(loser);
      const suite = [3, 1, 4].slice(0, currentRound);
      if (currentRound > 3) tell('SET_END_PARTY', { roomID: 5, userIDWinner });
      else tell('SERVER_NEXT_ROUND', { roomID: 5, suite, currentRound, timeToPlay: 40_000 });
    };
    return (name, { idUser }) => {
      if (name === 'start_party') setTimeout(next, 8000);
      if (name === 'user_play' && done.add(String(idUser)).size === 2) setTimeout(next, 1500);
      return false;
    };
  },
  hears({ known, end }, name, data) {
    if (name === 'SET_END_PARTY') end(String(data.userIDWinner));
    if (name !== 'SERVER_NEXT_ROUND') return;
    // Whoever has pressed nothing is out.
    const isOut = data.currentRound !== 1 && !(known.suitePlayed as unknown[]).length;
    Object.assign(known, data, { suitePlayed: [], isOut, userTurn: true });
  },
  acts({ known, say }) {
    const { suite, suitePlayed, currentRound, roomID } = known as {
      suite: [];
      suitePlayed: [];
    } & Data;
    if (!known.userTurn || known.isOut) return;
    known.suitePlayed = suite.slice(0, suitePlayed.length + 1);
    known.userTurn = suitePlayed.length + 1 < suite.length;
    if (!known.userTurn) say('user_play', { idUser: 2, roomID, eliminated: false, currentRound });
  },
};

/** The service moves everybody, until one is hit for the last time. */
const veva: Game<Read<typeof vevaRules.table>, VevaPlay> = {
  rules: vevaRules,
  deal: {
    ...{ game: [], cellsNB: 15 },
    playersInfos: players.map((player, place) => ({ ...player, playerNB: place + 1, lives: 3 })),
  },
  plays: () => null,
  fields: 'partyStatus partyID players playersInfos partyType cells cellsNB',
  grace: 0,
  serves: (tell, loser) => (name, data) => {
    if (name !== 'start_party') return false;
    const step = (X: number) => {
      const isOver = X > 60;
      const playersInfos = (data.playersInfos as Data[]).map((one) => ({
        ...{ ...one, X: X % 15, dead: Number(isOver && is(one.idUser, loser)) },
      }));
      tell('progress_game', { partyID, playersInfos, game: [] });
      setTimeout(() => (isOver ? tell('end_party', { partyID }) : step(X + 1)), 500);
    };
    setTimeout(() => step(0), 4500);
    return false;
  },
  hears(phone, name, { playersInfos }) {
    if (playersInfos) phone.known.playersInfos = playersInfos;
    const still = (phone.known.playersInfos as Data[]).find(({ dead }) => dead !== 1);
    if (name === 'end_party') phone.end(String(still?.idUser));
  },
};

/** The service tells the table each second, and who has laid the last card. */
const president: Game<Read<typeof presidentRules.table>, PresidentPlay> = {
  rules: presidentRules,
  deal: { userTurn: 1, playersInfos: [hand(1, '3C 4C'), hand(2, '3P 4P')] },
  plays: () => null,
  fields:
    'partyStatus partyID cardsPlayed userTurn playersSort players playersInfos timer numberCurrent ' +
    'cardTypePlaying selectedCardNBMultiple cardSelected selectedCardsMultiple lastUserIDPlayed canPlay ' +
    'indexPlayerSession indexPlayer2 indexPlayer3 indexPlayer4 indexPlayer5 indexPlayer6 winners',
  patience: 20_000,
  serves:
    (tell, loser) =>
    (name, { userTurn, playersInfos }) => {
      if (name !== 'start_party') return false;
      const step = (timer: number) => {
        const winners = [3 - Number(loser), Number(loser)];
        const partyInfos = { userTurn, playersInfos, timer };
        if (timer) tell('PARTY_TIMER', { partyID, partyInfos });
        else
          tell('user_play', { partyID, partyInfos: { ...partyInfos, winners, isEndParty: true } });
        if (timer) setTimeout(() => step(timer - 1), 1000);
      };
      setTimeout(() => step(11), 4500);
      return false;
    },
  hears(phone, _, { partyInfos }) {
    const { isEndParty, winners } = (partyInfos ?? {}) as { isEndParty?: true; winners?: number[] };
    if (isEndParty) Object.assign(phone.known, { winners });
    if (isEndParty) phone.end(String(winners![0]));
  },
};

test('a party with an earlier version of the app has one winner, who is reported once', () => {
  for (const [name, run] of Object.entries({
    uno: (how: How) => party(uno, how),
    memo: (how: How) => party(memo, how),
    veva: (how: How) => party(veva, how),
    president: (how: How) => party(president, how),
  })) {
    const check = (how: How) => {
      const [own, earlier, reports] = run(how);
      assert.deepEqual([own, reports], [earlier, [earlier]], `${name}: ${JSON.stringify(how)}`);
    };
    for (const launcher of ['1', '2']) {
      check({ launcher });
      for (const away of ['1', '2']) {
        for (const seconds of [8, 20]) {
          check({ launcher, away, seconds });
          // Where its clock plays for who is away, the service may wait.
          if (name === 'president') check({ launcher, away, seconds, kept: true });
        }
      }
      // The other isn't there yet as the earlier version asks.
      check({ launcher, away: '21', seconds: 3 });
    }
  }
});

test('an earlier version whose line breaks plays on, and sees the last card that was laid meanwhile', () => {
  const playersInfos = [hand(1, better), hand(2, 'Plus4 7R 3R 5V 9B 1Y 2R')];
  const won = { ...uno, deal: { ...unoDeal, playersInfos } };
  for (const launcher of ['1', '2']) {
    const broken = party(uno, { launcher, away: '2', seconds: 3, breaks: true });
    assert.deepEqual(broken.slice(0, 3), ['2', '2', ['2']]);
    const [winner, , , decided] = party(won, { launcher });
    const how = { launcher, away: '2', seconds: 2, from: Math.floor(decided) };
    assert.deepEqual([winner, ...party(won, how).slice(0, 3)], ['1', '1', '1', ['1']]);
  }
});
