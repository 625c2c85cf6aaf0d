import assert from 'node:assert/strict';
import { test } from 'node:test';
import { thisMoment } from '../../shared/basics/freshness';
import type { GameInvitation } from '../../shared/state/main';
import { getState } from '../../shared/state/store';
import { followPending, Pending, setInvitation } from './pending';

const told = (...from: string[]) => ({
  pendingInvitations: from.map((idUser) => {
    return { idUser, game: 'uno', pseudo: idUser, profile_img: '', infos_game: null };
  }),
});
const nothing = Pending({ pendingInvitations: null })!;
const held = () => getState().mainReducer.tovreGameInvitations?.idUserSession;

test('an answer that was asked for before an invitation came, or was refused, changes nothing', () => {
  let before = thisMoment();
  setInvitation({ idUserSession: 'lea' } as GameInvitation);
  followPending(nothing, before);
  assert.equal(held(), 'lea');
  followPending(nothing, thisMoment());
  assert.equal(held(), undefined);

  before = thisMoment();
  setInvitation(null);
  followPending(told('tom'), before);
  assert.equal(held(), undefined);
  followPending(told('tom'), thisMoment());
  assert.equal(held(), 'tom');
});

test('an invitation that was withdrawn for one to another game makes way for it', () => {
  const game = () => getState().mainReducer.tovreGameInvitations?.game;
  setInvitation({ idUserSession: 'tom', game: 'memo' } as GameInvitation);
  followPending(told('tom'), thisMoment());
  assert.equal(game(), 'uno');
  followPending(told('tom', 'lea'), thisMoment());
  assert.equal(held(), 'tom');
});

test('an answer that says nothing of invitations leaves the one that waits', () => {
  setInvitation({ idUserSession: 'lea' } as GameInvitation);
  followPending(Pending({})!, thisMoment());
  assert.equal(held(), 'lea');
});
