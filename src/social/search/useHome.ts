import type { Read } from '../../shared/net/shapes';
import { id, list, number, record, text } from '../../shared/net/shapes';
import { useSuggestions } from '../../shared/people/useSuggestions';
import { useLoaded } from '../../shared/ask/useLoaded';
import { recentWords } from '../../shared/state/recentSearches';

const Group = record({ id, icon: text, title: text, nbMembers: number, profileImgUsers: list(id) });
export type Group = Read<typeof Group>;

const Offers = record({
  dataGroups: list(Group),
  dataHistoryUser: list(record({ search: id })),
});

/** What the tab opens with. It is loaded once; a pull brings it anew. */
export function useHome() {
  const offers = useLoaded({
    path: '/app/utils/searchShow.php',
    fields: { showMainContent: 1, newVersion: 1 },
    shape: Offers,
    bare: true,
    onLoaded: ({ dataHistoryUser }) =>
      recentWords.set([...new Set(dataHistoryUser.map(({ search }) => search))]),
  });
  /** null: on their way. */
  const groups = offers.data?.dataGroups ?? (offers.status === 'failed' ? [] : null);

  const members = useSuggestions();
  const refresh = () => {
    offers.refresh();
    members.refresh();
  };
  return { groups, members: { ...members, refresh } };
}
