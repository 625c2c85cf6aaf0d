import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eventChanges } from './events';

const none = {
  zuzozOdovStatus: false,
  razareroStatus: false,
  dezarodaderStatus: false,
  vuzidirizoStatus: 0,
  BlindTestStatus: false,
  VEROZStatus: false,
};

test('an event is announced when it begins, and ends without a word', () => {
  const cases: [object, object, string[], string[]][] = [
    [{}, { razareroStatus: true }, ['SET_RAZARERO_STATUS'], ['RazaRero']],
    [{ razareroStatus: true }, {}, ['SET_RAZARERO_STATUS'], []],
    [{ VEROZStatus: true }, { VEROZStatus: true }, [], []],
    // Nothing is said of it.
    [{ VEROZStatus: true }, { VEROZStatus: null }, [], []],
    [{}, { vuzidirizoStatus: 1 }, [], []],
    [{ vuzidirizoStatus: 2 }, { vuzidirizoStatus: 3 }, ['SET_VUZIDIRIZO_STATUS'], ['VuzidIrizo']],
    [{ vuzidirizoStatus: 3 }, { vuzidirizoStatus: 0 }, ['SET_VUZIDIRIZO_STATUS'], []],
  ];
  for (const [known, now, types, titles] of cases) {
    const changes = eventChanges({ ...none, ...known } as never, { ...none, ...now });
    assert.deepEqual(
      changes.actions.map(({ type }) => type),
      types,
    );
    assert.deepEqual(
      changes.started.map(({ title }) => title),
      titles,
    );
  }
});
