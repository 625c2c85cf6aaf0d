/** The screens of this folder, and what they are opened with. */
export interface ExploreRoutes {
  ContentsLast: undefined;
  PollsExplore: undefined;
  /** With or without its "#". */
  HashtagsShow: { hashtag: string };
  UserInterest: undefined;
}

export const exploreScreens = {
  ContentsLast: () => import('./ContentsLast'),
  PollsExplore: () => import('./PollsExplore'),
  HashtagsShow: () => import('./HashtagsShow'),
  UserInterest: () => import('./UserInterest'),
};
