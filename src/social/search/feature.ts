import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Search: undefined;
    /** Every result of one kind; for "city", the members who live there. */
    SearchType: { kind: 'polls' | 'opinion' | 'users' | 'city'; searchText: string };
  }
}

export default feature({
  screens: {
    Search: screen(() => import('./Search')),
    SearchType: screen(() => import('./SearchType'), {
      flat: true,
      title: { FR: 'Recherche', EN: 'Search' },
    }),
  },
});
