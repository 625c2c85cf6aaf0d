import { useEffect, useRef } from 'react';
import { watchFront } from '../platform/appState';
import { untilTold } from '../shared/ask/untilTold';
import type { Story } from '../shared/state/stories';
import { dispatch } from '../shared/state/store';

/**
 * Keeps in mind what is shown, and tells the service when the viewer closes, or the member looks at another app: the
 * phone may end this one meanwhile.
 */
export function useSeen(idUser: string | undefined, story: Story | undefined): void {
  const seen = useRef(new Set<string>());
  const idStory = story?.id;

  useEffect(() => {
    if (!idUser || !idStory) return;
    seen.current.add(idStory);
    const keep = () => dispatch({ type: 'ADD_STORY_VIEWED', value: { idUser, idStory } });
    // The story is painted before the rings below it are.
    const wait = setTimeout(keep, 250);
    return () => {
      clearTimeout(wait);
      keep();
    };
  }, [idUser, idStory]);

  useEffect(() => {
    const { current: stories } = seen;
    function tell() {
      if (stories.size === 0) return;
      void untilTold({
        path: '/app/contents/stories/storiesActions.php',
        fields: { type: 'seeStory', storiesID: [...stories].map(Number) },
        unread: true,
      });
      stories.clear();
    }
    const unwatch = watchFront((front) => !front && tell());
    return () => {
      unwatch();
      tell();
    };
  }, []);
}
