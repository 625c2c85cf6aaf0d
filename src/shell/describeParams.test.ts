import assert from 'node:assert/strict';
import { test } from 'node:test';
import { describeParams } from './describeParams';

test('reports tell where a member is, never what they wrote or who they are', () => {
  const cyclic: Record<string, unknown> = {};
  cyclic.self = cyclic;
  const cases: [unknown, string][] = [
    [undefined, 'Aucun'],
    [{ id: '12', typeContent: 'poll', open: true }, '{"id":"12","typeContent":"poll","open":true}'],
    [{ input: 'camille@mail.fr', pseudo: 'camille' }, '{"input":"…","pseudo":"…"}'],
    [
      { modalType: 'modalAskQuestion', params: { id_user: '7' }, onSend() {} },
      '{"modalType":"modalAskQuestion","params":"…","onSend":"…"}',
    ],
    [cyclic, '{"self":"…"}'],
  ];
  for (const [params, told] of cases) assert.equal(describeParams(params), told);
});
