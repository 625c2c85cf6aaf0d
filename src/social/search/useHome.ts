import { useState } from 'react';
import type { Read } from '../../shared/net/shapes';
import { id, list, number, record, text } from '../../shared/net/shapes';
import { DataUser } from '../../shared/state/records';
import { dispatch, getState, useStore } from '../../shared/state/store';
import type { ListView } from '../../shared/lists/usePagedList';
import { usePagedList } from '../../shared/lists/usePagedList';
import { useLoaded } from '../../shared/ask/useLoaded';

const Group = record({ id, icon: text, title: text, nbMembers: number, profileImgUsers: list(id) });
export type Group = Read<typeof Group>;

const Offers = record({
  dataGroups: list(Group),
  dataHistoryUser: list(record({ search: id })),
});
const Suggested = record({ usersSuggest: list(DataUser) });

/** What the tab opens with. It is loaded once; a pull brings it anew. */
export function useHome() {
  const [searches, setSearches] = useState<string[]>([]);
  const offers = useLoaded({
    path: '/app/utils/searchShow.php',
    fields: { showMainContent: 1, newVersion: 1 },
    shape: Offers,
    bare: true,
    onLoaded: ({ dataHistoryUser }) =>
      setSearches([...new Set(dataHistoryUser.map(({ search }) => search))]),
  });
  /** null: on their way. */
  const groups = offers.data?.dataGroups ?? (offers.status === 'failed' ? [] : null);

  const members = useSuggestions();
  const refresh = () => {
    offers.refresh();
    members.refresh();
  };
  return { groups, searches, setSearches, members: { ...members, refresh } };
}

/** Members to follow: one list for every screen that suggests some. */
function useSuggestions(): ListView<DataUser> {
  const rows = useStore((state) => state.searchReducer.suggestUsers);
  const pages = usePagedList({
    page: ({ first }) => ({
      path: '/app/users/userSuggest.php',
      fields: {
        getUserSuggestSearch: 1,
        indexAlreadyLoaded: first ? [] : rows.map((user) => user.id),
        sex: '',
        ageMin: 13,
        ageMax: 100,
        from: 'Search',
      },
      shape: Suggested,
      bare: true,
    }),
    rows({ usersSuggest }, first) {
      const former = first ? [] : getState().searchReducer.suggestUsers;
      const known = new Set(former.map((user) => user.id));
      const fresh = usersSuggest.filter((user) => !known.has(user.id)).map(withFollow);
      if (fresh.length) dispatch({ type: 'SET_SUGGEST_USERS', value: [...former, ...fresh] });
      return fresh;
    },
  });
  return { ...pages, rows };
}

/** Suggestions needn't say whether their member is followed; they offer it all the same. */
function withFollow(user: DataUser): DataUser {
  return { ...user, isFollowing: user.isFollowing ?? 0 };
}
