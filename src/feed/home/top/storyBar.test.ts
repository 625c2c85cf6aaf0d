import assert from 'node:assert/strict';
import { test } from 'node:test';
import { session } from '../../../shared/net/session';
import type { UserStories } from '../../../shared/state/stories';
import { storyBar } from './storyBar';

const by = (id_user: string, dateLastStory: string) =>
  ({ id_user, dateLastStory, stories: [{}] }) as UserStories;
const ids = (stories: UserStories[]) => stories.map(({ id_user }) => id_user);

test('the bar puts friends before others, the latest first, and leaves out who is blocked', () => {
  session.idUserSession = '1';
  const all = [by('2', '999'), by('3', '1000'), by('1', '5'), by('4', '7'), by('5', '8')];
  const bar = storyBar(all, ['2', '3'], ['4']);
  assert.equal(bar.own?.id_user, '1');
  assert.deepEqual([ids(bar.friends), ids(bar.others)], [['3', '2'], ['5']]);
});
