import { isMe } from '../shared/net/session';
import type { StoriesSeen, UserStories } from '../shared/state/stories';
import { latestFirst } from '../shared/state/stories';
import type { StoryPage } from './records';
import type { ScreenParams } from '../shared/open/names';

interface Known {
  dataStories: readonly UserStories[];
  followed: readonly string[];
  /** Those who blocked the member, or whom they blocked. */
  apart: readonly string[];
}

/** Whose stories are shown, in order. */
export function whoseStories(
  { type, first, idUser }: ScreenParams['StoriesShow'],
  { dataStories, followed, apart }: Known,
): UserStories[] {
  if (idUser) return dataStories.filter(({ id_user }) => id_user === String(idUser));
  let shown = dataStories.filter(({ id_user }) => !apart.includes(id_user));
  if (type) {
    const isNear = ({ id_user }: UserStories) => isMe(id_user) || followed.includes(id_user);
    shown = shown
      .filter((entry) => isNear(entry) === (type === 'showHomeStories'))
      .sort(latestFirst);
  }
  const isFirst = ({ id_user }: UserStories) => id_user === String(first);
  return [...shown.filter(isFirst), ...shown.filter((entry) => !isFirst(entry))];
}

/** Where to begin: at the first story that is still to be seen, or again at the start. */
export function firstToSee(
  { id_user, activeIndex, stories }: StoryPage,
  viewed: readonly StoriesSeen[],
): number {
  const seen = viewed.find(({ idUserStory }) => idUserStory === id_user)?.stories;
  if (!seen) return activeIndex;
  return Math.max(
    0,
    stories.findIndex(({ story }) => !seen.includes(story.id)),
  );
}
