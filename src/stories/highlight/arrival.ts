import type { Arrival } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { changed, list, record } from '../../shared/net/shapes';
import { Highlight } from '../../shared/state/stories';

const OnProfile = record({ dataStoriesProfile: list(Highlight) });

/** How to see whether new stories stand on the profile although the service's answer is missing. */
export function arrivalOf(title: string, stories: string[]): Arrival<unknown> {
  const isIt = (highlight: Highlight) =>
    highlight.title === title &&
    String(highlight.stories.map(({ story }) => story.id)) === String(stories);
  return {
    look: {
      path: '/app/users/profile.php',
      fields: { idUser: session.idUserSession },
      bare: 'always',
      shape: changed(OnProfile, (profile) => profile.dataStoriesProfile.find(isIt) ?? null),
    },
  };
}
