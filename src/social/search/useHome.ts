import { useEffect, useState } from 'react';
import type { Read } from '../../shared/net/shapes';
import { id, list, number, record, text } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { DataUser } from '../../shared/state/records';
import { dispatch, getState, useStore } from '../../shared/state/store';
import type { ListView } from '../../shared/lists/usePagedList';
import { usePagedList } from '../../shared/lists/usePagedList';

const Group = record({ id, icon: text, title: text, nbMembers: number, profileImgUsers: list(id) });
export type Group = Read<typeof Group>;

const Offers = record({
  dataGroups: list(Group),
  dataHistoryUser: list(record({ search: id })),
});
const Suggested = record({ usersSuggest: list(DataUser) });

/** What the tab opens with. It is loaded once; a pull brings it anew. */
export function useHome() {
  /** null: on their way. */
  const [groups, setGroups] = useState<Group[] | null>(null);
  const [searches, setSearches] = useState<string[]>([]);
  const keepGroups = () => setGroups((known) => known ?? []);
  const [load] = useRequest(() => ({
    path: '/app/utils/searchShow.php',
    fields: { showMainContent: 1, newVersion: 1 },
    shape: Offers,
    bare: true,
    onDone({ dataGroups, dataHistoryUser }) {
      setGroups(dataGroups);
      setSearches([...new Set(dataHistoryUser.map(({ search }) => search))]);
    },
    onRefused: keepGroups,
    onFailed: keepGroups,
  }));
  const [start] = useState(() => load);
  useEffect(() => void start(), [start]);

  const members = useSuggestions();
  const refresh = () => {
    void load();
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
