/** The screens of this folder, and what they are opened with. */
export interface SearchRoutes {
  Search: undefined;
  /** Every result of one kind; for "city", the members who live there. */
  SearchType: { typeContent: 'polls' | 'opinion' | 'users' | 'city'; searchText: string };
}

export const searchScreens = {
  Search: () => import('./Search'),
  SearchType: () => import('./SearchType'),
};
