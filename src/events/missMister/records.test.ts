import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Contest } from './records';

const winner = (id: number) => ({ id_user: id, nom: `n${id}`, pseudo: `p${id}`, profile_img: '' });
const finalist = (id: number) => ({ id_else_user: id, pseudo: `p${id}`, percent: '50' });

test('nobody stands under the other title, however few have run for one', () => {
  const cases: [winners: (number | null)[], finalists: number[], mister: string, miss: string][] = [
    [[1, 3], [1, 2, 3, 4], '1: 1 2', '3: 3 4'],
    [[1, 3], [1, 3, 4], '1: 1', '3: 3 4'],
    [[null, 3], [3, 4], ': ', '3: 3 4'],
    [[1, null], [1, 2], '1: 1 2', ': '],
  ];
  for (const [winners, finalists, mister, miss] of cases) {
    const contest = Contest({
      dataWinners: winners.map((id) => id && winner(id)),
      dataFinalist: finalists.map(finalist),
    })!;
    const told = (['H', 'F'] as const).map((title) => {
      const results = contest.finalists[title].map((each) => each.id_else_user);
      return `${contest.winners[title]?.id_user ?? ''}: ${results.join(' ')}`;
    });
    assert.deepEqual(told, [mister, miss]);
  }
});
