import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Standing, Writer } from './access';
import { accessTo } from './access';

const open: Standing = {
  userPrivacyAge: { min: null, max: null },
  getUserPrivacyStatusMsg: false,
  isBanned: false,
  isDisabled: false,
  needProfilePicture: false,
  callStatus: 0,
};
const adult: Writer = { age: 20, banned: false, isApart: false };
const ages = (min: number | null, max: number | null) => ({ userPrivacyAge: { min, max } });

type Case = [other: Partial<Standing>, me: Partial<Writer>, closed: string | null, more?: string];
const cases: Case[] = [
  [{}, {}, null, 'call'],
  [{ callStatus: 1 }, {}, null, 'call'],
  [{ callStatus: 2 }, {}, null],
  [ages(20, 20), {}, null, 'call'],
  [ages(21, null), {}, 'restrictedAge', 'age'],
  [ages(null, 19), {}, 'restrictedAge', 'age'],
  [ages(null, 30), { age: null }, 'unknownAge', 'age'],
  [{ ...ages(30, 40), getUserPrivacyStatusMsg: true }, {}, 'receiveFollow', 'age'],
  [{ isBanned: true, isDisabled: true }, {}, 'banned', 'over'],
  [{ isDisabled: true }, { isApart: true }, 'disabled', 'over'],
  [{ isBanned: true }, { banned: true }, 'banned'],
  [{}, { banned: true, isApart: true }, 'ownBan'],
  [{ needProfilePicture: true }, { isApart: true }, 'blocked', 'over'],
  [{ needProfilePicture: true }, {}, 'needProfilePicture', 'call'],
];

for (const [other, me, closed, more = ''] of cases) {
  test(`${JSON.stringify({ ...other, ...me })}: ${closed ?? 'open'} ${more}`, () => {
    const access = accessTo({ ...open, ...other }, { ...adult, ...me });
    const facts = { age: access.byAge, over: access.isOver, call: access.mayCall };
    const held = Object.entries(facts).flatMap(([fact, holds]) => (holds ? [fact] : []));
    assert.deepEqual([access.closed, held.join(' ')], [closed, more]);
  });
}
