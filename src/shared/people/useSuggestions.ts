import type { ListView, PageAsked } from '../lists/usePagedList';
import { usePagedList } from '../lists/usePagedList';
import { list, record } from '../net/shapes';
import { DataUser } from '../state/records';
import { offered } from './offered';

const Suggested = record({ usersSuggest: list(DataUser) });

/** Members to follow, whatever the friend finder is asked for. */
export const useSuggestions = (): ListView<DataUser> =>
  usePagedList({
    page: ({ shown }: PageAsked<DataUser>) => ({
      path: '/app/users/userSuggest.php',
      fields: {
        getUserSuggestSearch: 1,
        indexAlreadyLoaded: shown.map(({ id }) => id),
        sex: '',
        ageMin: 13,
        ageMax: 100,
        from: 'Search',
      },
      shape: Suggested,
      bare: true,
    }),
    rows: ({ usersSuggest }) => usersSuggest.map(offered),
    isEndless: true,
  });
