import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Moment } from '../basics/freshness';
import { session } from '../net/session';
import type { DataConversation } from './messages';
import type { DataNotification } from './notifications';
import { arrived, asking } from './pages';
import type { StoreAction, StoreState } from './store';
import { dispatch, getState } from './store';
import type { UserStories } from './stories';

/** The state after these actions, each of which must leave what it was given untouched. */
function after(actions: StoreAction[]): StoreState {
  dispatch({ type: 'RESET_ALL_STATE' });
  for (const action of actions) {
    freeze(getState());
    dispatch(freeze(action));
  }
  return getState();
}

function freeze<Value>(value: Value): Value {
  if (typeof value === 'object' && value !== null && !Object.isFrozen(value)) {
    Object.freeze(value);
    Object.values(value).forEach(freeze);
  }
  return value;
}

const row = (idElseUser: string, more: Partial<DataConversation> = {}) =>
  ({
    idElseUser,
    typeMain: 'message',
    message: 'Salut',
    unreadMsg: 0,
    ...more,
  }) as DataConversation;
const notification = (id: string, more: Partial<DataNotification> = {}) =>
  ({ id, type: 'user_vov', id_poll: id, badgeCount: 0, ...more }) as DataNotification;
const likeOfLea = notification('3', {
  ...{ type: 'like', id_poll: '8', pseudoUserSend: 'lea', id_user_send: '103' },
});
const story = (id_user: string, id: string, poll: object[] = []) =>
  ({ id_user, dateLastStory: id, stories: [{ story: { id, poll } }] }) as unknown as UserStories;

const conversations = (...rows: DataConversation[]): StoreAction => ({
  type: 'CHANGE_CONVERSATIONS',
  change: (list) => ({ ...list, rows }),
});

const poll = { nbVoteAnswer1: 4, nbVoteAnswer2: 4, usersIDVoted: [] };
const four = ['1', '2', '3', '4'].map((id) => notification(id));

const cases: [rule: string, actions: StoreAction[], read: (s: StoreState) => unknown, unknown][] = [
  [
    'a colour loses one use at a time and leaves with the last',
    [
      { type: 'ADD_COLOR_USER_CONTENT', value: { id: '3', color: 3, value: '#fff', number: 1 } },
      { type: 'ADD_COLOR_USER_CONTENT', value: { id: '3', color: 3, value: '#fff', number: 1 } },
      { type: 'ADD_COLOR_USER_CONTENT', value: { id: '4', color: 4, value: '#000', number: 1 } },
      { type: 'DELETE_COLOR_USER_CONTENT', value: '3' },
      { type: 'DELETE_COLOR_USER_CONTENT', value: 4 },
    ],
    (s) => s.homeReducers.userColorsContent.map(({ color, number }) => [color, number]),
    [[3, 1]],
  ],
  [
    'a player waits once in each game and leaves them all',
    [
      { type: 'SET_TOVREGAME_SEARCH_USER', value: waiting('1', 'uno') },
      { type: 'SET_TOVREGAME_SEARCH_USER', value: waiting('1', 'uno') },
      { type: 'SET_TOVREGAME_SEARCH_USER', value: waiting('1', 'memo') },
      { type: 'SET_TOVREGAME_SEARCH_USER', value: waiting('2', 'uno') },
      { type: 'SET_TOVREGAME_SEARCH_USER', value: { type: 'delete', idUser: '1' } },
    ],
    (s) => s.homeReducers.dataTovreGameSearchUsers.map(({ idUser }) => idUser),
    ['2'],
  ],
  [
    'messages received pile up in one row at the top, whose sender stays who they are, and is there by now, unless they hide that',
    [
      conversations(
        row('2', { userStatus: '5 h' }),
        row('1', { notificationsStatus: false, pseudoUser: 'lea', userStatus: '3 h' }),
      ),
      { type: 'ADD_MESSAGE_CONVERSATION', value: row('2', { userStatus: 'En ligne' }) },
      {
        type: 'ADD_MESSAGE_CONVERSATION',
        value: row('1', {
          notificationsStatus: true,
          userStatusShow: true,
          userStatus: 'En ligne',
        }),
      },
      { type: 'ADD_MESSAGE_CONVERSATION', value: row('1', { pseudoUser: 'Rozider' }) },
    ],
    (s) =>
      s.messages.list.rows.map((each) => [
        each.idElseUser,
        each.unreadMsg,
        each.notificationsStatus,
        each.pseudoUser,
        each.userStatus,
      ]),
    [
      ['1', 2, false, 'lea', 'En ligne'],
      ['2', 1, undefined, undefined, '5 h'],
    ],
  ],
  [
    'the answer to what the member has written leaves read what is read, unread what has come since, and pinned what is pinned',
    [
      conversations(row('1'), row('2', { pinned: true })),
      { type: 'ADD_MESSAGE_CONVERSATION', value: row('1') },
      { type: 'SEND_MESSAGE_CONVERSATION', value: row('1', { message: 'Je file' }) },
      { type: 'SEND_MESSAGE_CONVERSATION', value: row('2', { unreadMsg: 1, pinned: false }) },
    ],
    (s) =>
      s.messages.list.rows.map((each) => [
        each.idElseUser,
        each.message,
        each.unreadMsg,
        each.pinned,
      ]),
    [
      ['2', 'Salut', 0, true],
      ['1', 'Je file', 1, undefined],
    ],
  ],
  [
    'a list that was asked for before brings back nothing deleted, and loses and counts twice no message',
    [
      conversations(row('1'), row('2'), row('3', { unreadMsg: 1 })),
      {
        type: 'CHANGE_CONVERSATIONS',
        change: (list) => asking({ ...list, status: 'ready' }, true),
      },
      { type: 'DELETE_CONVERSATION', value: '1' },
      { type: 'READ_CONVERSATION', value: '3' },
      { type: 'ADD_MESSAGE_CONVERSATION', value: row('2', { message: 'Là ?' }) },
      { type: 'ADD_MESSAGE_CONVERSATION', value: row('4') },
      {
        type: 'CHANGE_CONVERSATIONS',
        change: (list) =>
          arrived(
            list,
            true,
            [row('2', { unreadMsg: 1 }), row('1'), row('3', { unreadMsg: 1 })],
            10,
            ({ idElseUser }) => idElseUser,
          ),
      },
    ],
    (s) => s.messages.list.rows.map((each) => [each.idElseUser, each.message, each.unreadMsg]),
    [
      ['4', 'Salut', 1],
      ['2', 'Là ?', 1],
      ['3', 'Salut', 0],
    ],
  ],
  [
    'the first list doesn’t call unread what was read while it was on its way',
    [
      { type: 'READ_CONVERSATION', value: '1' },
      {
        type: 'CHANGE_CONVERSATIONS',
        change: (list) =>
          arrived(list, true, [row('1', { unreadMsg: 2 })], 10, ({ idElseUser }) => idElseUser),
      },
    ],
    (s) => s.messages.list.rows.map(({ unreadMsg }) => unreadMsg),
    [0],
  ],
  [
    'reading a conversation without anything unread changes nothing',
    [conversations(row('1')), { type: 'READ_CONVERSATION', value: '1' }],
    (s) => s.messages.idUserCurrent,
    null,
  ],
  [
    'a pinned conversation goes to the top, an unpinned one stays',
    [
      conversations(row('1'), row('2'), row('3')),
      { type: 'SET_STATUS_PIN_CONVERSATION', value: { idElseUser: 3, pinned: true } },
      { type: 'SET_STATUS_PIN_CONVERSATION', value: { idElseUser: 1, pinned: false } },
    ],
    (s) => s.messages.list.rows.map((each) => [each.idElseUser, each.pinned]),
    [
      ['3', true],
      ['1', false],
      ['2', undefined],
    ],
  ],
  [
    'of deleted rows only the refused one comes back, to its place',
    [
      { type: 'CHANGE_NOTIFICATIONS', change: (list) => ({ ...list, rows: four }) },
      ...['1', '2', '3'].map((value) => ({ type: 'NOTIFICATION_DELETE', value }) as const),
      { type: 'NOTIFICATIONS_PUT_BACK', value: [four[1]!], former: four },
      conversations(row('1'), row('2'), row('3')),
      { type: 'DELETE_CONVERSATION', value: '2' },
      {
        type: 'CONVERSATION_PUT_BACK',
        value: row('2'),
        former: [row('1'), row('2'), row('3')],
      },
    ],
    (s) => [ids(s.notifications.list.rows), s.messages.list.rows.map((r) => r.idElseUser)],
    [
      ['2', '4'],
      ['1', '2', '3'],
    ],
  ],
  [
    'who else likes a content counts in its row, which is unread again',
    [
      { type: 'NOTIFICATION_ADD', value: notification('1', { type: 'like', id_poll: '8' }) },
      { type: 'NOTIFICATION_ADD', value: notification('2') },
      { type: 'NOTIFICATION_MARK_ALL' },
      { type: 'NOTIFICATION_ADD', value: likeOfLea },
      { type: 'NOTIFICATION_ADD', value: likeOfLea },
      { type: 'NOTIFICATION_ADD', value: notification('4', { type: 'askQuestion' }) },
    ],
    (s) =>
      s.notifications.list.rows.map((n) => [n.id, n.badgeCount, n.notif_read, n.pseudoUserSend]),
    [
      ['1', 1, false, 'lea'],
      ['2', 0, true, undefined],
    ],
  ],
  [
    'a new notification counts, also after one that was read twice',
    [
      { type: 'SET_NOTIFICATIONS', value: 'substract' },
      { type: 'SET_NOTIFICATIONS', value: 'add' },
    ],
    (s) => s.badgeCount.notificationsCount,
    1,
  ],
  [
    'a member with unread messages counts once',
    [
      { type: 'SET_MESSAGES', value: { type: 'set', usersID: ['12'] } },
      { type: 'SET_MESSAGES', value: { type: 'add', userID: 12 } },
      { type: 'SET_MESSAGES', value: { type: 'add', userID: 13 } },
      { type: 'SET_MESSAGES', value: { type: 'substract', userID: 12 } },
    ],
    (s) => s.badgeCount.messagesCount,
    ['13'],
  ],
  [
    'rewards add up, are worn at once, and the highest grade stands alone',
    [
      { type: 'EDIT_USER_INFOS', value: { type: 'gigs', newValue: 120 } },
      {
        type: 'ADD_USER_REWARDS',
        rewards: [
          { type: 'gigs', value: '50' },
          { type: 'hat', value: 12 },
          { type: 'hat', value: 15 },
          { type: 'chest', value: 4 },
          { type: 'outline', value: '6' },
          { type: 'grade', value: 'detective' },
          { type: 'grade', value: 'vip' },
          { type: 'grade', value: 'premium' },
          { type: 'emoji_packs_all', value: null },
        ],
      },
      { type: 'DELETE_USER_CHEST', value: 9 },
    ],
    ({ profileUpdate: s }) => [
      [s.userInfos.gigs, s.userInfos.hat, s.userInfos.profile_outline_color],
      [s.userHats, s.userColorsOutline, s.userChest.simple],
      s.grade,
    ],
    [[170, '15', 6], [['15', '12'], [6], 1], 'vip'],
  ],
  [
    'a new story moves its author to the front, the last one deleted takes them away',
    [
      { type: 'SET_USERS_STORIES', value: [story('1', '10'), story('2', '20')] },
      { type: 'ADD_USER_STORY', value: story('2', '21') },
      { type: 'ADD_USER_STORY', value: story('2', '21') },
      { type: 'DELETE_USER_STORIE', value: { id: 10, id_user: 1 } },
      { type: 'DELETE_USER_STORIE', value: { id: 99, id_user: 2 } },
    ],
    (s) => s.storiesReducer.dataStories.map((e) => [e.id_user, e.stories.map((x) => x.story.id)]),
    [['2', ['20', '21']]],
  ],
  [
    'news that were asked for before bring back no deleted story, and lose no new one and no vote',
    [
      { type: 'SET_USERS_STORIES', value: [story('1', '10', [poll]), story('2', '20')] },
      { type: 'DELETE_USER_STORIE', value: { id: 20, id_user: 2 } },
      { type: 'ADD_USER_STORY', value: story('3', '30') },
      {
        type: 'ADD_USER_VOTE_POLL_STORY',
        value: { idUserStory: 1, storyID: 10, idUser: 7, answer: 2 },
      },
      {
        type: 'SET_USERS_STORIES',
        value: [story('4', '40'), story('1', '10', [poll]), story('2', '20')],
        askedAt: 0 as Moment,
      },
    ],
    (s) =>
      s.storiesReducer.dataStories.map((e) => [
        e.id_user,
        e.stories[0]?.story.poll[0]?.usersIDVoted,
      ]),
    [
      ['3', undefined],
      ['4', undefined],
      ['1', ['7']],
    ],
  ],
  [
    "a member's vote counts once in the story's poll",
    [
      {
        type: 'SET_USERS_STORIES',
        value: [story('1', '10', [poll])],
      },
      {
        type: 'ADD_USER_VOTE_POLL_STORY',
        value: { idUserStory: 1, storyID: 10, idUser: 7, answer: 2 },
      },
      {
        type: 'ADD_USER_VOTE_POLL_STORY',
        value: { idUserStory: 1, storyID: 10, idUser: '7', answer: 1 },
      },
    ],
    (s) => s.storiesReducer.dataStories[0]?.stories[0]?.story.poll,
    [{ nbVoteAnswer1: 4, nbVoteAnswer2: 5, usersIDVoted: ['7'] }],
  ],
  [
    'a story is seen once',
    [
      { type: 'ADD_STORY_VIEWED', value: { idUser: 1, idStory: 10 } },
      { type: 'ADD_STORY_VIEWED', value: { idUser: '1', idStory: '10' } },
      { type: 'ADD_STORY_VIEWED', value: { idUser: '1', idStory: '11' } },
    ],
    (s) => s.storiesReducer.storiesViewed,
    [{ idUserStory: '1', stories: ['10', '11'] }],
  ],
];

session.idUserSession = '42';

for (const [rule, actions, read, expected] of cases) {
  test(rule, () => assert.deepEqual(read(after(actions)), expected));
}

test('the end of a session leaves nothing of it, whatever the state went through', () => {
  const fresh = structuredClone(after([]));
  after([
    { type: 'SET_THEME', value: 'black' },
    { type: 'SET_APP_STATUS', value: 1 },
    { type: 'SET_VERIFIED_USERS', value: ['1'] },
    ...cases.flatMap(([, actions]) => actions),
  ]);
  assert.notDeepEqual(getState(), fresh);
  dispatch({ type: 'RESET_ALL_STATE' });
  assert.deepEqual(getState(), fresh);
});

function ids(records: { id: string }[]): string[] {
  return records.map(({ id }) => id);
}

function waiting(idUser: string, game: string) {
  const player = { idUser, game, pseudo: '', nom: '', profileImg: '' };
  return { type: 'add', ...player, partyType: null, quizzID: null, dataQuizz: null } as const;
}
