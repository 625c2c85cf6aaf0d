import assert from 'node:assert/strict';
import { test } from 'node:test';
import { formBody } from '../net/requests';
import { session } from '../net/session';
import type { Shape } from '../net/shapes';
import { together } from './apart';
import { DataNotification } from './notifications';
import type { WithAuthor } from './records';
import { authorForService, DataContent, DataUser } from './records';

Object.assign(session, { idUserSession: '12' });

const writer = { pseudo: 'lea', nom: 'Léa', profile_img: 'lea.jpg', name_color: '#77a', vip: 1 };
const comments = [{ ...writer, id: 2, id_user: 77, comment: 'Moi !' }];
const written = {
  ...{ id: 1, id_user: 77, anonymous: 1, userStatus: 1, ...writer },
  ...{ comments, isSuggestComment: 'Léa' },
};
const photos = { photo1: 'a', photo2: 'b' };

/** As the service sends what somebody did without their name. */
const rows: [what: string, shape: Shape<object>, row: object][] = [
  ['a poll', DataContent, { typeContent: 'poll', questions: 'Oui ?', ...written }],
  ['a duel of photos', DataContent, { typeContent: 'poll_photos', ...photos, ...written }],
  ['a post', DataContent, { typeContent: 'opinion', subject: 'Oui', ...written }],
  ['a question', DataContent, { typeContent: 'question_received', id_else_user: 8, ...written }],
  ['a vote', DataUser, { isHidden: 1, id_user: 77, isFollowing: 1, ...writer, id: 77 }],
  [
    'the news of a vote',
    DataNotification,
    { id: 1, type: 'poll_answer_hidden', id_user_send: 77, pseudoUserSend: 'lea' },
  ],
];

for (const [what, shape, sent] of rows) {
  test(`nothing that is read of ${what} without a name tells whose it is`, () => {
    const row = shape(sent)!;
    assert.doesNotMatch(JSON.stringify(row), /77|l[eé]a/i);
    // Whoever blocks one suspect after the other sees nothing vanish.
    assert.deepEqual(together([row], ['77']), [row]);
    if (!('author' in row)) return;
    // A report still tells the service who is meant, alone or among others.
    const idUser = authorForService(row as unknown as WithAuthor);
    assert.equal(
      formBody({ idUser, ids: [idUser] }),
      `idUser=77&ids=${encodeURIComponent('["77"]')}`,
    );
  });
}

test('members recognise what they have written without their name', () => {
  const own = DataContent({ ...rows[0]![2], id_user: 12 });
  assert.equal(own && 'id_user' in own && own.id_user, '12');
});
