import type { Highlight, LoneStory } from '../shared/state/stories';
import type { Viewer } from './records';
import { bottomSheet, feature, screen } from '../shared/open/feature';

/** What the page on which highlights are made begins with. */
export interface EditedHighlight {
  forEditing: true;
  profileStoryID: string;
  selectedStoriesID: string[];
  title: string;
  isExternalCover: boolean;
  coverSelected: { uri: string };
}

declare global {
  interface Screens {
    StoriesShow: {
      /** Members whom one follows, or the others. */
      type?: 'showHomeStories' | 'showHomeUnfollowedStories';
      /** Whose stories come first. */
      first?: string;
      /** Their stories alone, from `idStory` on. */
      idUser?: string;
      idStory?: string;
      /** Stories that stay on a profile, in place of those of the day, and whose it is. */
      highlight?: Highlight & { pseudo: string };
      /** One story, of which nothing else is to be seen. */
      story?: LoneStory;
    };
    StoriesViewsShow: { idStory: string; viewers: Viewer[] };
    /** Without parameters it makes a new one. */
    StoriesProfileCreate: EditedHighlight | undefined;
  }
  interface Sheets {
    modalOptionsStory: {
      idStory: string;
      /** Stories that the member keeps on the profile: they are edited and removed as a whole. */
      highlight?: Highlight;
      onEdit: (highlight: EditedHighlight) => void;
      onDeleted: () => void;
    };
  }
}

export default feature({
  behind: [() => import('./Incoming')],
  screens: {
    StoriesShow: screen(() => import('./StoriesShow'), {
      header: false,
      tint: 'white',
      over: true,
      still: true,
    }),
    StoriesViewsShow: screen(() => import('./StoriesViewsShow'), {
      over: true,
      still: true,
      clear: true,
      title: { FR: 'Vues sur la story', EN: 'Story views' },
      tint: 'white',
    }),
    StoriesProfileCreate: screen(() => import('./highlight/StoriesProfileCreate'), {
      flat: true,
      title: { FR: 'Story à la une', EN: 'Highlight' },
    }),
  },
  sheets: {
    modalOptionsStory: bottomSheet(() => import('./sheets/StoryOptions')),
  },
});
