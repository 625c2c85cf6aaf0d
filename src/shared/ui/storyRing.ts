import { isMe } from '../net/session';
import type { StoriesSeen, UserStories } from '../state/stories';

interface Stories {
  dataStories: UserStories[];
  storiesViewed: StoriesSeen[];
}

/** Whether a member has stories, and whether the newest one is still to be seen. */
export function storyRing(
  { dataStories, storiesViewed }: Stories,
  id: string,
): 'new' | 'seen' | null {
  const stories = dataStories.find((entry) => entry.id_user === id)?.stories;
  if (!stories) return null;
  const newest = stories.at(-1)?.story.id;
  const seen = storiesViewed.find((entry) => entry.idUserStory === id)?.stories;
  return !isMe(id) && newest !== undefined && seen?.includes(newest) ? 'seen' : 'new';
}
