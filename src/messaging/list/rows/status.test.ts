import assert from 'node:assert/strict';
import { test } from 'node:test';
import { session } from '../../../shared/net/session';
import type { DataConversation } from '../../../shared/state/messages';
import type { StoreAction } from '../../../shared/state/store';
import { dispatch, getState } from '../../../shared/state/store';
import { Messages } from '../texts';
import { newMessages } from './newMessages';
import { statusOf } from './status';

const grade: StoreAction = { type: 'SET_GRADE', value: 'premium' };
const secretive: StoreAction = {
  type: 'SET_ADMIN_INFOS',
  value: [{ id_user: '2', lastActivity: true, seenMsg: false }],
};

test('only members with a grade are told that their message was read, and not by everybody', () => {
  session.idUserSession = '1';
  const cases: [from: string, isRead: boolean, setting: StoreAction[], status: string][] = [
    ['2', true, [grade], 'received'],
    ['1', true, [], 'sended'],
    ['1', false, [grade], 'sended'],
    ['1', true, [grade], 'opened'],
    ['1', true, [grade, secretive], 'sended'],
  ];
  for (const [id_expediteur, msg_read, setting, status] of cases) {
    dispatch({ type: 'RESET_ALL_STATE' });
    setting.forEach(dispatch);
    const row = { id_expediteur, msg_read, idElseUser: '2' } as DataConversation;
    assert.equal(statusOf(row, getState()), status);
  }
});

test('new messages are counted in both languages', () => {
  assert.equal(newMessages(1, Messages.FR), '1 nouveau message');
  assert.equal(newMessages(2, Messages.FR, 'audio'), '2 nouveaux messages (vocal)');
  assert.equal(newMessages(2, Messages.EN, 'image'), '2 new messages (photo)');
});
