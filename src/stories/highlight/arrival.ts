import type { Form } from '../../shared/net/requests';
import { seenIn } from '../../shared/net/requests';
import { changed, list, record } from '../../shared/net/shapes';
import { ownProfile } from '../../shared/people/ownProfile';
import { Highlight } from '../../shared/state/stories';

const OnProfile = record({ dataStoriesProfile: list(Highlight) });

export const highlightGone = (id: string) =>
  seenIn(ownProfile(OnProfile), ({ dataStoriesProfile }) =>
    dataStoriesProfile.every((highlight) => highlight.id !== id),
  );

/** What stands on the member's profile under this title, with these stories. */
export function keptAlike(title: string, stories: string[]): Form<Highlight[]> {
  const isAlike = (highlight: Highlight) =>
    highlight.title.trim() === title.trim() &&
    String(highlight.stories.map(({ story }) => story.id)) === String(stories);
  return ownProfile(changed(OnProfile, (profile) => profile.dataStoriesProfile.filter(isAlike)));
}
