/*
 * Checks that a member can't find out who wrote something anonymously by changing their relation
 * to a suspect and watching what vanishes. The setup lets Hugo act namelessly towards Camille in
 * many places. `found` then collects, place by place, the ids of the nameless rows that Camille
 * gets. The test takes this once as a baseline and compares it again after each step against Hugo.
 * Service, phones and poll are shared and filled by `before`, so nothing may use them earlier.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';

type Sent = Record<string, unknown>;

const create = '/app/contents/contentCreate.php';
const act = '/app/users/userActions.php';
const home = '/app/events/razareroShow.php';
/**
 * Spread into both the poll and the opinion. The hashtag in the text is what the search for
 * 'secret' goes by.
 */
const secret = { anonymous: true, question: 'Qui a écrit ça ? #secret' };

let service: Service;
let camille: Phone;
let hugo: Phone;
let poll: number;

// The order counts: the event is switched on before anybody takes part, the poll exists before it
// is commented on, and both take part before Hugo likes Camille.
before(async () => {
  service = await startService({ controls: true });
  await control(service, 'switches', { events: { razarero: true } });
  await control(service, 'member', { username: 'camille', grade: null });
  [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
  const answers = { answer1: 'Lui', answer2: 'Elle' };
  const made = await hugo.ask(create, { typeContent: 'poll', ...answers, ...secret });
  [{ id: poll }] = made.contentCreated as [{ id: number }];
  await hugo.ask(create, { typeContent: 'opinion', ...secret });
  await hugo.ask('/app/contents/comments/contentCommentAdd.php', {
    ...{ typeContent: 'poll', idContent: poll, msg: 'Moi, je sais', hidden: 'yes' },
  });
  const about = { action: 'note', note: 4, comment: 'Bof', anonymous: 1 };
  await hugo.ask('/app/users/profileReviewActions.php', { ...about, idElseUser: camille.id });
  const ask = { action: 'ask', question: 'Tu m’aimes ?', idElseUser: camille.id, anonymous: true };
  await hugo.ask('/app/contents/questions/questionsReceivedActions.php', ask);
  await hugo.ask('/app/users/profile.php', { idUser: camille.id });
  await camille.ask('/app/contents/hashtagsFollow.php', { hashtag: 'secret' });
  for (const phone of [camille, hugo]) {
    await phone.ask('/app/events/razareroActions.php', { action: 'participate' });
  }
  const like = { action: 'userLikeOrUnlike', value: 1, idElseUser: camille.id };
  await hugo.ask('/app/events/razareroActions.php', like);
});
after(() => {
  // The phones hang up first, then the service closes.
  for (const { line } of [camille, hugo]) line.close();
  return service.close();
});

/** Where somebody who hides can be met, and how they are told from all others there. */
const places: [place: string, path: string, fields: () => Sent, list: string][] = [
  ['the latest contents', '/app/contents/lastContents.php', () => ({}), 'lastContents'],
  [
    'polls like those that the member likes',
    '/app/contents/polls/pollsExploreShow.php',
    () => ({ type: 'suggest' }),
    'dataSuggestPolls',
  ],
  ['a hashtag', '/app/utils/searchShow.php', () => ({ hashtag: 'secret' }), 'dataContents'],
  [
    'comments',
    '/app/contents/showContent.php',
    () => ({ type: 'poll', id: poll, IDToShow: 0 }),
    'comments',
  ],
  [
    'reviews',
    '/app/users/profileReviewShow.php',
    () => ({ action: 'showReviews', idElseUser: camille.id }),
    'dataReviews',
  ],
  [
    'questions',
    '/app/contents/questions/questionsReceivedShow.php',
    () => ({ limitNBContents: 0 }),
    'questionsReceived',
  ],
  ['who likes the member', home, () => ({ action: 'loadHome' }), 'usersLikes'],
  [
    'who has visited the member',
    '/app/economy/gradeLoad.php',
    () => ({ loadMainInfos: 1 }),
    'userContents',
  ],
];

/** What the member finds there of those whom they can't name, in its order. */
async function found(): Promise<Record<string, unknown[]>> {
  const all: Record<string, unknown[]> = {};
  for (const [place, path, fields, list] of places) {
    const reply = await camille.ask(path, fields());
    // Some paths answer with an array, whose first element then holds the list.
    const { [list]: rows } = (Array.isArray(reply) ? reply[0] : reply) as Record<string, Sent[]>;
    // A row counts as nameless by `anonymous`, else by `hidden`, else by default, as in lists that
    // carry neither field. Since ?? passes over null and undefined only, `anonymous: 0` drops a
    // row whatever `hidden` says. Number makes true and '1' equal to 1.
    const nameless = rows!
      .filter((row) => Number(row.anonymous ?? row.hidden ?? 1) === 1)
      // An answer is signed, whoever has asked.
      .filter((row) => row.id_else_user !== hugo.id);
    // Ids alone are kept, in the order of the reply, so a row that moves fails the comparison just
    // as one that is missing does.
    all[place] = nameless.map(({ id }) => id);
  }
  return all;
}

test('whoever blocks, masks and follows one suspect after the other doesn’t learn who hides', async () => {
  const security = { action: 'setSecurity', typeContent: 'poll', idContent: poll, value: 1 };
  // Even Hugo, who made the poll, gets 403 when he sets its security.
  assert.equal((await hugo.ask('/app/contents/contentActions.php', security)).statusCode, 403);
  const first = await found();
  // A place that was empty from the start would pass each later comparison without proving
  // anything.
  for (const [place, rows] of Object.entries(first)) assert.notDeepEqual(rows, [], place);
  const suspect = { idElseUser: hugo.id };
  const follow = '/app/users/userFollow.php';
  // The steps build on each other: the mask is still on while Hugo is blocked, and the second
  // 'blockUser' lifts what the first one set.
  const tricks: [what: string, path: string, fields: Sent][] = [
    ['followed', follow, { type: 1 }],
    ['no longer followed', follow, { type: 0 }],
    ['masked', act, { action: 'maskUser' }],
    ['blocked', act, { action: 'blockUser' }],
    ['no longer blocked', act, { action: 'blockUser' }],
  ];
  for (const [what, path, fields] of tricks) {
    await camille.ask(path, { ...suspect, ...fields });
    // Compared with the first state, not with the step before, so that small changes can't add up
    // unnoticed.
    assert.deepEqual(await found(), first, what);
  }
});
