import type { Highlight, Story } from '../app/store/stories';
import type { Viewer } from './records';

/** The screens of this folder, and what they are opened with. */
export interface StoriesRoutes {
  StoriesShow: {
    /** Members whom one follows, or the others. */
    type?: 'showHomeStories' | 'showHomeUnfollowedStories';
    /** Whose stories come first. */
    index?: string;
    /** Their stories alone, from `idOfStoryUser` on. */
    idUser?: string;
    idOfStoryUser?: string;
    /** Stories that stay on a profile. */
    showProfileStories?: 1;
    stories?: Highlight;
    /** One story, of which nothing else is to be seen. */
    showStoryAlreadyLoaded?: boolean;
    story?: Story & { pseudo: string; profile_img: string };
  };
  StoriesViewsShow: { storyID: string; dataUsers: Viewer[] };
}

export const storiesScreens = {
  StoriesShow: () => import('./StoriesShow'),
  StoriesViewsShow: () => import('./StoriesViewsShow'),
};
