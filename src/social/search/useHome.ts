import { useState } from 'react';
import type { Read } from '../../shared/net/shapes';
import { id, list, number, record, text } from '../../shared/net/shapes';
import { DataUser } from '../../shared/state/records';
import type { ListView, PageAsked } from '../../shared/lists/usePagedList';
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

/** Members to follow, whatever the friend finder is asked for. */
const useSuggestions = (): ListView<DataUser> =>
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
    rows: ({ usersSuggest }) => usersSuggest.map(withFollow),
  });

/** Suggestions needn't say whether their member is followed; they offer it all the same. */
function withFollow(user: DataUser): DataUser {
  return { ...user, isFollowing: user.isFollowing ?? 0 };
}
