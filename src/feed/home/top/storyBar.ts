import { isMe } from '../../../shared/net/session';
import type { UserStories } from '../../../shared/state/stories';
import { latestFirst } from '../../../shared/state/stories';

/** The bar in its order: the member, whom they follow, whom they might; latest stories first. */
export function storyBar(
  dataStories: readonly UserStories[],
  followed: readonly string[],
  apart: readonly string[],
): { own: UserStories | undefined; friends: UserStories[]; others: UserStories[] } {
  const shown = dataStories
    .filter(({ id_user, stories }) => stories.length > 0 && !apart.includes(id_user))
    .sort(latestFirst);
  const strangers = shown.filter(({ id_user }) => !isMe(id_user));
  return {
    own: shown.find(({ id_user }) => isMe(id_user)),
    friends: strangers.filter(({ id_user }) => followed.includes(id_user)),
    others: strangers.filter(({ id_user }) => !followed.includes(id_user)),
  };
}
