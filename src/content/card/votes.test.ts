import assert from 'node:assert/strict';
import { test } from 'node:test';
import { changeShown } from '../../shared/state/contents';
import { Opinion, Poll, PollPhotos } from '../../shared/state/records';
import { newsMissed } from '../../shared/state/signals';
import { withoutAnswer } from '../options/withoutAnswer';
import { answerTo, percentOf, withPhotoVote, withReaction, withVote } from './votes';

test('shares are cut to whole percents', () => {
  assert.deepEqual(
    [percentOf(29, 50), percentOf(1, 3), percentOf(0, 0), percentOf(3, 3)],
    [57, 33, 0, 100],
  );
});

test('an answer counts once, and taken back leaves what was there', () => {
  const poll = Poll({ typeContent: 'poll', id: 1, nbVotes: '4', answer3vote: '2' })!;
  const voted = withVote(poll, 'answer3');
  assert.deepEqual([voted.voted, voted.nbVotes, voted.answer3vote], ['answer3', 5, 3]);
  assert.equal(withVote(voted, 'answer1'), voted);
  assert.deepEqual(withoutAnswer(voted), poll);
  const closed = { ...poll, limitPoll: 'finished' };
  assert.equal(withVote(closed, 'answer1'), closed);

  const duel = PollPhotos({ typeContent: 'poll_photos', id: 1, nbVotes: 2, voted: '0' })!;
  assert.deepEqual(withoutAnswer(withPhotoVote(duel, 2)), duel);

  const bar = Opinion({
    typeContent: 'opinion',
    id: 1,
    emoji_single: '🔥',
    percent: '120',
    totalReact: 4,
    userReact: -1,
  })!;
  const given = withReaction(bar, 0);
  assert.deepEqual([given.userReact, given.totalReact, given.percent], [0, 5, 120]);
  assert.equal(withReaction(given, 50), given);
  assert.deepEqual(withoutAnswer(given), bar);

  const liked = withReaction({ ...bar, emoji_single: null, numberLiked: 2, totalReact: 2 }, 1);
  assert.deepEqual([liked.numberLiked, liked.percentLiked, liked.percentUnliked], [3, 100, 0]);
});

test('a reaction without its answer is found on the post’s own page, under another name', () => {
  const post = { id: 7, index: 'a', id_user: 1, userReact: 1 };
  const request = answerTo(Opinion({ ...post, typeContent: 'opinion' })!, { path: '/x.php' });
  request.now?.();
  assert.equal(request.arrival?.look.shape?.([{ ...post, typeContent: 'likeornot' }]), true);
});

test('a reaction whose line breaks, also as it is sent again, counts on the next one', async (t) => {
  t.mock.timers.enable({ apis: ['setTimeout'] });
  const later = async () => {
    for (let seconds = 0; seconds < 20; seconds += 1) {
      t.mock.timers.tick(1000);
      await new Promise(setImmediate);
    }
  };
  let sent = 0;
  t.mock.method(globalThis, 'fetch', async (address: string) => {
    if (address.endsWith('/x.php') && (sent += 1) < 3) throw new TypeError('no network');
    const post = { id: 8, index: 'a', typeContent: 'likeornot', id_user: 1, userReact: -1 };
    return new Response(JSON.stringify(sent < 3 ? [post] : { statusCode: 1 }));
  });
  const opinion = Opinion({ id: 8, index: 'a', typeContent: 'opinion', id_user: 1 })!;
  const request = answerTo(opinion, {
    path: '/x.php',
    now: () => changeShown(opinion, (now) => withReaction(now, 1)),
  });
  request.now?.();
  const reply = request.post?.();
  await later();
  assert.equal((await reply)?.outcome, 'failed');
  request.undo?.();
  await later();
  assert.equal(sent, 2);
  newsMissed.send();
  await later();
  assert.equal(sent, 3);
});
