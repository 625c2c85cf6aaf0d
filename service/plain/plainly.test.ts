import assert from 'node:assert/strict';
import { test } from 'node:test';
import { features } from '../features/table';
import { Fields } from '../fields';
import { readKey } from '../routes';
import { isKnownEvent, plainAnswer, plainReply, wordsOf } from './plainly';

test('of each path that the service answers it is known what the real one says', () => {
  // Pages of its own, another service's, and what each service counts by names of its own.
  const others = /^\/(ask|v1\/|app\/admin\/stats\.php)/;
  const keys = Object.values(features).flatMap(({ members = {}, open = {} }) =>
    Object.keys({ ...members, ...open }),
  );
  const unknown = keys.filter((key) => {
    if (others.test(key)) return false;
    const { path, wants } = readKey(key);
    const fields = new Fields(
      Object.fromEntries(wants.map(([name, value]) => [name, value || '1'])),
    );
    return wordsOf(path, fields) === undefined;
  });
  assert.deepEqual(unknown, []);
});

test('of each event that phones send it is known how earlier versions of the app say it', () => {
  // The service alone hears these; what follows from them it tells by other names.
  const heardAlone = new RegExp(
    [
      '_(SET_NEW_PLAYER_LOBBY|SEND_READY_TO_PLAY|RECEIVE_CONFIRM_READY_FOR_PARTY|user_play)$',
      '^(onConnectedSocket|disconnect|MessageConversation|ZuzozOdov|ChatBan|Davovidir_vote)$',
      '^(Group(Connect|Disconnect|Message)|convEnabled|onWriting|emojiReact)$',
      '^(TovreLive_askInfo(AllRooms|Room)|ASK_SERVER_INFOS_ALL_GAMES|WVQ(NewOnPage|FinishRoundUsers))$',
      '^Logs_sendAll$',
    ].join('|'),
  );
  const heard = Object.values(features).flatMap(({ events = {} }) => Object.keys(events));
  const unknown = heard.filter((name) => !heardAlone.test(name) && !isKnownEvent(name));
  assert.deepEqual(unknown, []);
});

test('what is empty is said to be, what is unknown isn’t said, on the line as in replies', () => {
  const told = { statusCode: 1, msgUnreadCount: [], dataShopDay: null, tradeAnswer: 1 };
  assert.deepEqual(plainReply('/app/mainInfos.php', new Fields({}), told), {
    statusCode: '1',
    msgUnreadCount: null,
  });
  const answer = { points: 3, question: 'Who?' };
  assert.deepEqual(plainAnswer('GameQuizBTestEvent', { type: 'votePlayer' }, answer), {
    points: 3,
  });
  assert.throws(() => plainAnswer('GameQuizBTestEvent', { type: 'more' }, answer));
});
