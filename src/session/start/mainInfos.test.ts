import assert from 'node:assert/strict';
import { test } from 'node:test';
import { UserInfos } from '../../shared/state/records';
import { MainInfos } from './mainInfos';

test('whatever is missing in the first answer, or empty, keeps nobody out', () => {
  const allAs = (nothing: unknown, shape: { entries: object }) =>
    Object.fromEntries(Object.keys(shape.entries).map((name) => [name, nothing]));
  for (const nothing of [undefined, null, [], '', '0', false]) {
    const userInfos = allAs(nothing, UserInfos);
    const infos = MainInfos({ ...allAs(nothing, MainInfos), userInfos });
    // Any other token would sign the member out.
    assert.equal(infos?.userTokenAccount, '', JSON.stringify(nothing));
  }
});
