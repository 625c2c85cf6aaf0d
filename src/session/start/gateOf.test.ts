import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gateOf } from './gateOf';

const free = {
  requiredVersionIOS: 157,
  requiredVersionAndroid: 157,
  updatedTerms: 0,
  userBirthdate: '2000-01-31',
  needPasswordUpdate: false,
  userStatus: 0,
  userInfos: { pseudo_need_change: false },
};

test('of several gates the member meets the first', () => {
  const renamed = { userInfos: { pseudo_need_change: true } };
  const cases: [object, number | null][] = [
    [{}, null],
    [{ needPasswordUpdate: true }, 9],
    [{ needPasswordUpdate: true, ...renamed }, 8],
    [{ ...renamed, userBirthdate: null }, 7],
    [{ userBirthdate: null, updatedTerms: 2, needPasswordUpdate: true }, 6],
    [{ updatedTerms: 1, requiredVersionAndroid: 158 }, 2],
    [{ requiredVersionIOS: 158 }, null],
    [{ requiredVersionAndroid: 158, userStatus: 2 }, null],
  ];
  for (const [infos, gate] of cases) {
    assert.equal(gateOf({ ...free, ...infos }, 'android', 157), gate);
  }
});
