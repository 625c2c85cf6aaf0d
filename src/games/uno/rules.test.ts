import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import type { Room } from '../room/game';
import { roomEvents } from '../room/game';
import { noParty } from '../room/meet';
import { isRunning } from '../room/party';
import { roomStep } from '../room/step';
import { answering } from '../room/answers';
import { tryRoom } from '../room/tryRoom';
import type { Uno } from './rules';
import { isFree, tellUno, unoRules, unoStep, unoTable } from './rules';

mock.timers.enable({ apis: ['setTimeout', 'setInterval', 'Date'], now: 1e9 });

const card = (idUser: string, ...cards: string[]) => ({ idUser, cards });
const table = unoTable({
  playersInfos: [card('1', '7R', '1B', '3B'), card('2', '7B', '2B')],
  cardsDraw: ['9V', '8V'],
  cardsPlayed: [{ card: '5R', rotate: '0deg' }],
  userTurn: '1',
  colorCurrent: 'R',
  numberCurrent: '5',
})!;
const party = {
  ...noParty,
  stage: 'playing',
  me: { idUser: '1' },
  players: ['1', '2'],
  playersInfos: [{ idUser: '1' }, { idUser: '2' }],
  table,
} as unknown as Room<Uno>;

test('whoever leaves takes no turn but their own, nor the colour that another is choosing', () => {
  const choosing = { ...table, typeCardJoker: 'joker', isChoosing: true, timer: 12 } as const;
  for (const [idUser, after] of [
    ['3', [true, 12, '1']],
    ['1', [false, 30, '2']],
  ] as const) {
    const hands = { ...table.hands, 3: ['9B'] };
    const players = ['1', '2', '3'].filter((id) => id !== idUser);
    const playersInfos = ['1', '2', '3'].map((id) => ({ idUser: id }));
    const room = { ...party, players, playersInfos, table: { ...choosing, hands } };
    const [next] = unoStep(room as unknown as Room<Uno>, { type: 'gone', idUser });
    const { isChoosing, timer, userTurn } = next.table;
    assert.deepEqual([isChoosing, timer, userTurn], after);
  }
});

test('a card that was lost with the line is laid again, unless the others have seen it', () => {
  assert.ok(isRunning(party));
  const [played, ...sent] = unoStep(party, { type: 'lay', indexCard: 0 });
  assert.ok('send' in sent[0]!);
  const move = { is: 'card', idUser: '1', card: '7R', indexCard: 0 } as const;
  const [others] = unoStep({ ...party, me: { idUser: '2' } } as Room<Uno>, { type: 'move', move });
  for (const [theirs, isSent] of [
    [party, true],
    [others, false],
  ] as const) {
    const told = { ...played, table: unoTable(tellUno(theirs))! };
    const [, ...effects] = unoStep(told, { type: 'caughtUp', before: played });
    assert.equal(
      effects.some((effect) => 'send' in effect),
      isSent,
    );
  }
});

test('somebody may leave while another is away: the two who are left play on at one table', () => {
  // The service may announce it or not, and who is away may miss it.
  for (const isAnnounced of [true, false]) {
    for (const after of [2, 6]) {
      const isHidden = (name: string) => name === 'DELETE_PLAYER' && !isAnnounced;
      const { phones, rooms, cut, mend, begin, end } = tryRoom(unoRules, 3, { serves: isHidden });
      const pass = (seconds: number) => {
        for (let part = 0; part < seconds * 10; part += 1) {
          mock.timers.tick(100);
          if (part % 20) continue;
          phones.forEach((phone) => isFree(phone.state()) && phone.tell({ type: 'draw' }));
        }
      };
      begin();
      pass(8);
      cut('2');
      pass(after);
      cut('3');
      pass(8 - after);
      mend('2');
      pass(50);
      const [one, other] = rooms();
      const why = `${isAnnounced ? 'announced' : 'unannounced'}, ${after} s after the other`;
      assert.deepEqual(
        [one!.players, other!.players],
        [
          ['1', '2'],
          ['1', '2'],
        ],
        why,
      );
      const before = one!.table.cardsDraw.length;
      pass(5);
      const [{ table }, { table: theirs }] = rooms() as [Room<Uno>, Room<Uno>];
      assert.ok(table.cardsDraw.length < before, why);
      assert.deepEqual([table.hands, table.userTurn], [theirs.hands, theirs.userTurn], why);
      end();
    }
  }
});

test('once somebody has left, whoever has the turn tells the others the table', () => {
  const hands = { ...table.hands, 3: ['9B'] };
  const players = ['1', '2'];
  const room = { ...party, players, playersInfos: [...party.playersInfos, { idUser: '3' }] };
  const shares = ([, ...effects]: ReturnType<typeof unoStep>) =>
    effects.some((effect) => 'as' in effect && effect.as === 'share');
  // Earlier versions hand out four cards a second after the colour.
  const four = { cardsPlayed: [{ card: 'Plus4', rotate: '' }], news: { is: 'penalty', count: 4 } };
  for (const [change, atOnce, later] of [
    [{}, true, false],
    [{ userTurn: '2' }, false, false],
    [four, false, true],
  ] as const) {
    const now = { ...room, table: { ...table, hands, ...change } } as unknown as Room<Uno>;
    const left = unoStep(now, { type: 'gone', idUser: '3' });
    assert.deepEqual([shares(left), shares(unoStep(left[0], { type: 'hush' }))], [atOnce, later]);
  }
});

test('whoever tells less than is known, and holds everybody up, is told the table', () => {
  const room = { ...party, table: { ...table, userTurn: '2' } } as Room<Uno>;
  for (const [userTurn, absent, isTold] of [
    [2, [], false],
    [2, ['2'], true],
    [1, [], true],
    // An earlier version that was away, and whom nobody has answered.
    [0, [], true],
  ] as const) {
    const told = { idUser: 2, idElseUser: 1, infosParty: { ...tellUno(room), userTurn } };
    const event = roomEvents(unoTable).SENDED_INFOS_CURRENT_PARTY(told)!;
    const type = 'SENDED_INFOS_CURRENT_PARTY';
    const [, ...effects] = roomStep(unoRules, { ...room, absent }, { type, ...event });
    assert.equal(
      effects.some((effect) => 'send' in effect),
      isTold,
    );
  }
});

test('two who wait for each other go by the first of them', () => {
  const [first, second] = ['1', '2'].map((idUser) => {
    const me = { ...party.me, idUser };
    return { ...party, me, table: { ...table, userTurn: idUser === '1' ? '2' : '1' } } as Room<Uno>;
  });
  const hear = (room: Room<Uno>, from: Room<Uno>) => {
    const { data } = answering(unoRules, from, room.me.idUser);
    const event = roomEvents(unoTable).SENDED_INFOS_CURRENT_PARTY(
      JSON.parse(JSON.stringify(data)),
    )!;
    return roomStep(unoRules, room, { type: 'SENDED_INFOS_CURRENT_PARTY', ...event })[0];
  };
  assert.equal(hear(first!, second!).table.userTurn, '2');
  assert.equal(hear(second!, first!).table.userTurn, '2');
});

test('whoever has stayed has won, though an earlier version does not say so', () => {
  for (const [players, absent, there, winner] of [
    [['1', '2'], [], ['1', '2'], '2'],
    [['1', '2'], ['2'], ['1', '2'], '1'],
    [['1', '2', '3'], ['2'], ['2'], '2'],
  ] as const) {
    const infosParty = { ...tellUno(party), partyStatus: -1, players: there };
    const told = { idUser: 2, idElseUser: 1, infosParty };
    const isSpectator = !there.some((id) => id === '1');
    const event = roomEvents(unoTable).SENDED_INFOS_CURRENT_PARTY(told)!;
    const type = 'SENDED_INFOS_CURRENT_PARTY';
    const [{ winners }] = roomStep(
      unoRules,
      { ...party, players, absent, isSpectator, isSure: false },
      { type, ...event },
    );
    assert.deepEqual(winners, [winner]);
  }
});

test('everybody sees for a moment which colour was chosen', () => {
  const choosing = { ...table, typeCardJoker: 'joker', isChoosing: true } as const;
  const move = { is: 'color', idUser: '1', color: 'B' } as const;
  const [shown, ...effects] = unoStep({ ...party, table: choosing }, { type: 'move', move });
  const ends = effects.find((effect) => 'as' in effect && effect.as === 'open');
  assert.deepEqual(ends, { after: 500, tell: { type: 'open' }, as: 'open' });
  const [after] = unoStep(shown, { type: 'open' });
  assert.deepEqual([shown.table.isChoosing, after.table.isChoosing], [true, false]);
});

test('the colour for a +4 is chosen within what is left of the turn', () => {
  for (const [card, timer] of [
    ['Plus4', 12],
    ['joker', 30],
  ] as const) {
    const hands = { ...table.hands, 1: [card, '1B'] };
    const now = { ...party, table: { ...table, hands, timer: 12 } };
    const move = { is: 'card', idUser: '1', card, indexCard: 0 } as const;
    const [{ table: next }] = unoStep(now, { type: 'move', move });
    assert.equal(next.timer, timer);
  }
});

test('whoever watches reads who has won, or only that it is over: never a wrong winner', () => {
  for (const [name, meanwhile, seen] of [
    ['it goes on', ['away'], ['playing', null]],
    ['a player leaves while they see it', ['leaves'], ['end', '2']],
    ['a player leaves while they are away', ['away', 'leaves'], ['end', '2']],
    ['nobody is left to tell', ['away', 'all gone'], ['end', null]],
  ] as const) {
    // The service may hear no questions of who only watches, nor pass on who has which version.
    const isUnheard = (event: string, data: { newVersion?: number }, from: string) => {
      delete data.newVersion;
      return from === '3' && event === 'ASK_INFOS_CURRENT_PARTY';
    };
    const { phones, rooms, cut, mend, end } = tryRoom(unoRules, 3, { serves: isUnheard });
    const [first, second, watcher] = phones;
    const pass = (seconds: number) => {
      for (let part = 0; part < seconds; part += 1) {
        for (const phone of phones) if (isFree(phone.state())) phone.tell({ type: 'draw' });
        mock.timers.tick(1000);
      }
    };
    const players = rooms().slice(0, 2);
    for (const phone of [first!, second!]) {
      phone.tell({ type: 'find' });
      phone.tell({ type: 'SET_NEW_PLAYER_LOBBY', dataUsers: players.map(({ me }) => me) });
    }
    first!.tell({ type: 'launch' });
    pass(8);
    watcher!.tell({ type: 'watch', partyID: rooms()[0]!.partyID });
    pass(2);
    const does = {
      away: () => cut('3'),
      leaves: () => cut('1'),
      'all gone': () => [cut('1'), cut('2')],
    };
    for (const what of meanwhile) does[what]();
    pass(50);
    mend('3');
    pass(40);
    const { stage, winners } = rooms()[2]!;
    assert.deepEqual([stage, winners && winners.join()], seen, name);
    end();
  }
});
