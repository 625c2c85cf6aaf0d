import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Room } from '../room/game';
import { isRunning } from '../room/party';
import type { Uno } from './rules';
import { tellUno, unoStep, unoTable } from './rules';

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
  stage: 'playing',
  winners: null,
  me: { idUser: '1' },
  players: ['1', '2'],
  playersInfos: [{ idUser: '1' }, { idUser: '2' }],
  isSure: true,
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
