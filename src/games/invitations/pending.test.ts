import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { GameInvitation } from '../../shared/state/main';
import { getState } from '../../shared/state/store';
import { followPending, setInvitation } from './pending';

const told = (idUser: string) => ({
  pendingInvitations: [
    { idUser, game: 'uno', gameFR: 'Uno', pseudo: idUser, profile_img: '', infos_game: null },
  ],
});
const nothing = { pendingInvitations: [] };
const held = () => getState().mainReducer.tovreGameInvitations?.idUserSession;

test('an answer that was asked for before an invitation came, or was refused, changes nothing', (t) => {
  t.mock.timers.enable({ apis: ['Date'], now: 1000 });
  setInvitation({ idUserSession: 'lea' } as GameInvitation);
  followPending(nothing, 900);
  assert.equal(held(), 'lea');
  followPending(nothing, 1100);
  assert.equal(held(), undefined);

  t.mock.timers.setTime(2000);
  setInvitation(null);
  followPending(told('tom'), 1900);
  assert.equal(held(), undefined);
  followPending(told('tom'), 2100);
  assert.equal(held(), 'tom');
});
