import assert from 'node:assert/strict';
import { test } from 'node:test';
import { soundAccess } from './soundAccess';

const nobody = { bought: [], hasGrade: false, hasHighGrade: false };
const premium = { ...nobody, hasGrade: true };
const detective = { ...premium, hasHighGrade: true };
const buyer = { ...nobody, bought: ['7'] };

test('sounds are bought, or come with a grade', () => {
  const access = (type: number) =>
    [nobody, buyer, premium, detective].map((holder) =>
      soundAccess({ id: '7', type, title: '', url: '', color: '', cost: 0 }, holder),
    );
  assert.deepEqual(access(1), ['buy', 'use', 'buy', 'buy']);
  assert.deepEqual(access(2), ['reserved', 'reserved', 'use', 'use']);
  assert.deepEqual(access(3), ['reserved', 'reserved', 'reserved', 'use']);
  assert.deepEqual(access(4), ['reserved', 'reserved', 'reserved', 'reserved']);
});
