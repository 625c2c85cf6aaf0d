import { bottomSheet } from '../app/sheets/sheet';
import type { Highlight } from '../app/store/stories';

export interface StoriesSheets {
  modalOptionsStory: {
    idStory: string;
    /** Stories that the member keeps on the profile: they are edited and removed as a whole. */
    highlight?: Highlight;
    onEdit: (highlight: EditedHighlight) => void;
    onDeleted: () => void;
  };
}

/** What the page on which highlights are made begins with. */
export interface EditedHighlight {
  forEditing: true;
  profileStoryID: string;
  selectedStoriesID: string[];
  title: string;
  isExternalCover: boolean;
  coverSelected: { uri: string };
}

export const storiesSheets = {
  modalOptionsStory: bottomSheet(() => import('./sheets/StoryOptions')),
};
