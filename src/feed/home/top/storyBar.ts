import { isMe } from '../../../app/net/session';
import type { UserStories } from '../../../app/store/stories';

/** The bar in its order: the member, whom they follow, whom they might; latest stories first. */
export function storyBar(
  dataStories: readonly UserStories[],
  followed: readonly string[],
  apart: readonly string[],
): { own: UserStories | undefined; friends: UserStories[]; others: UserStories[] } {
  const shown = dataStories
    .filter(({ id_user, stories }) => stories.length > 0 && !apart.includes(id_user))
    .sort((one, other) => isLater(other.dateLastStory, one.dateLastStory));
  const strangers = shown.filter(({ id_user }) => !isMe(id_user));
  return {
    own: shown.find(({ id_user }) => isMe(id_user)),
    friends: strangers.filter(({ id_user }) => followed.includes(id_user)),
    others: strangers.filter(({ id_user }) => !followed.includes(id_user)),
  };
}

/** Dates come as digits or as year, month and day: of two texts the longer one is the greater. */
function isLater(one: string, other: string): number {
  return one.length - other.length || (one > other ? 1 : -1);
}
