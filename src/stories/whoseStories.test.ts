import assert from 'node:assert/strict';
import { test } from 'node:test';
import { session } from '../shared/net/session';
import type { UserStories } from '../shared/state/stories';
import { firstToSee, whoseStories } from './whoseStories';
import type { ScreenParams } from '../shared/open/names';

const by = (id_user: string, dateLastStory: string, ...ids: string[]) =>
  ({
    id_user,
    dateLastStory,
    activeIndex: 0,
    stories: ids.map((id) => ({ story: { id } })),
  }) as unknown as UserStories;

test('whose stories are shown, and in which order', () => {
  session.idUserSession = '1';
  const known = {
    dataStories: [by('2', '999'), by('3', '1000'), by('1', '5'), by('4', '7'), by('5', '8')],
    followed: ['2', '3', '6'],
    apart: ['4'],
  };
  const cases: [ScreenParams['StoriesShow'], string[]][] = [
    [{ type: 'showHomeStories' }, ['3', '2', '1']],
    [{ type: 'showHomeStories', first: '1' }, ['1', '3', '2']],
    [{ type: 'showHomeUnfollowedStories', first: '5' }, ['5']],
    [{ first: '5' }, ['5', '2', '3', '1']],
    [{ idUser: '3' }, ['3']],
    [{ idUser: '6' }, []],
  ];
  for (const [wanted, ids] of cases) {
    const shown = whoseStories(wanted, known).map(({ id_user }) => id_user);
    assert.deepEqual(shown, ids, JSON.stringify(wanted));
  }
});

test('a member’s stories begin at the first one not seen yet', () => {
  const three = by('2', '9', '20', '21', '22');
  const start = (...stories: string[]) => firstToSee(three, [{ idUserStory: '2', stories }]);
  assert.equal(start('20'), 1);
  assert.equal(start('20', '21', '22'), 0);
  // Former stories are gone, what was seen of them isn't.
  assert.equal(start('17', '18', '20'), 1);
  assert.equal(firstToSee({ ...three, activeIndex: 2 }, []), 2);
});
