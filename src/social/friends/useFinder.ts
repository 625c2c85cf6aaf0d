import { useState } from 'react';
import { postForm } from '../../shared/net/requests';
import { flag, list, number, oneOf, record } from '../../shared/net/shapes';
import type { Read } from '../../shared/net/shapes';
import { DataUser } from '../../shared/state/records';
import { useReturn } from '../../shared/open/useInFront';
import { useTogether } from '../../shared/state/apart';
import { useStore } from '../../shared/state/store';
import type { PageAsked } from '../../shared/lists/usePagedList';
import { usePagedList } from '../../shared/lists/usePagedList';
import { useLoaded } from '../../shared/ask/useLoaded';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { textsNow } from '../../shared/words/texts';
import { agesStill, asked, saved } from './filter';
import type { PeopleFilter } from './types';

const path = '/app/users/userSuggest.php';

const Saved = record({
  swipeFilter: record({ min: number, max: number, sex: oneOf(['H', 'F'], '') }),
});
const Page = record({ usersSuggest: list(DataUser), isLimitedSwipe: flag });

/** Further members are asked for as soon as no more than these are left. */
const few = 13;

/** Members to meet, by a filter that the service keeps. */
export function useFinder() {
  const [place, setPlace] = useState(0);
  /** On this visit. */
  const [chosen, setChosen] = useState<PeopleFilter | null>(null);
  const [isLimited, setLimited] = useState(false);
  const [lastLoaded, setLastLoaded] = useState<string[]>([]);
  const age = useStore((state) => state.profileUpdate.userInfos.birthdate.age);
  const kept = useLoaded({ path, fields: { getUserPreference: 1 }, shape: Saved });
  // Until it is known nobody is asked for.
  const wanted = chosen ?? (kept.status === 'loading' ? null : filterOf(kept.data));
  // The date of birth may be set right meanwhile.
  const filter = wanted && { ...wanted, ages: agesStill(wanted.ages, age) };

  const pages = usePagedList({
    of: filter && saved(filter),
    page: ({ shown }: PageAsked<DataUser>) => ({
      path,
      fields: {
        getUserSuggestSearch: 1,
        indexAlreadyLoaded: shown.map(({ id }) => id),
        ...asked(filter!),
        from: 'UserFriendsAdd',
        loadedUsers: lastLoaded,
      },
      shape: Page,
      bare: true,
    }),
    rows({ usersSuggest, isLimitedSwipe }, first) {
      setLimited(isLimitedSwipe);
      if (first) setPlace(0);
      if (isLimitedSwipe) return [];
      if (usersSuggest.length) setLastLoaded(usersSuggest.map(({ id }) => id));
      return usersSuggest;
    },
    isEndless: true,
  });

  // Whoever has got a grade meanwhile may go on.
  useReturn(() => {
    if (isLimited) pages.refresh();
  });

  const users = useTogether(pages.rows);
  return {
    filter,
    status: pages.isNextLost ? 'failed' : pages.status,
    error: pages.error,
    users,
    place,
    isLimited,
    retry: pages.isNextLost ? pages.more : pages.refresh,
    turnTo(next: number) {
      // Nobody comes after the one on top, and there is no foot of a list that would tell why.
      if (next === place && pages.isNextLost) showToast(textsNow(Main).errorOccured);
      setPlace(next);
      if (next >= users.length - few) pages.more();
    },
    choose(next: PeopleFilter) {
      setChosen(next);
      void postForm({
        path: '/app/users/userParams.php',
        fields: { type: 'setPreferenceSwipe', value: saved(next) },
      });
    },
  };
}

function filterOf(kept: Read<typeof Saved> | null): PeopleFilter {
  const { min, max, sex } = kept?.swipeFilter ?? { min: 0, max: 0, sex: '' };
  return { sex, ages: [min, max] };
}
