import { useEffect, useEffectEvent, useState } from 'react';
import { postForm } from '../../shared/net/requests';
import { flag, list, number, oneOf, record } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { DataUser } from '../../shared/state/records';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { usePagedList } from '../../shared/lists/usePagedList';
import { showToast } from '../../shared/ui/Toast';
import { agesFor, asked, saved } from './filter';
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
  /** null until the service has told it. */
  const [filter, setFilter] = useState<PeopleFilter | null>(null);
  const [place, setPlace] = useState(0);
  /** Chosen here: then nobody found is nobody shown. */
  const [isChosen, setChosen] = useState(false);
  const [isLimited, setLimited] = useState(false);
  const [lastLoaded, setLastLoaded] = useState<string[]>([]);
  const users = useStore((state) => state.searchReducer.suggestUsers);
  const age = useStore((state) => state.profileUpdate.userInfos.birthdate.age);
  const ofOwnAge: PeopleFilter = { sex: '', ages: agesFor(age) };

  const pages = usePagedList({
    of: filter && saved(filter),
    page: ({ first }) => ({
      path,
      fields: {
        getUserSuggestSearch: 1,
        indexAlreadyLoaded: first ? [] : users.map(({ id }) => id),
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
      const former = first ? [] : getState().searchReducer.suggestUsers;
      const fresh = usersSuggest.filter(({ id }) => !former.some((user) => user.id === id));
      if (fresh.length) setLastLoaded(fresh.map(({ id }) => id));
      if (fresh.length || (first && isChosen)) {
        dispatch({ type: 'SET_SUGGEST_USERS', value: [...former, ...fresh] });
      }
      return fresh;
    },
    onFirstFailure: (error) => showToast(error),
  });

  const [loadFilter] = useRequest(() => ({
    path,
    fields: { getUserPreference: 1 },
    shape: Saved,
    silent: true,
    onDone: ({ swipeFilter: { min, max, sex } }) => setFilter({ sex, ages: [min, max] }),
    onRefused: () => setFilter(ofOwnAge),
    onFailed: () => setFilter(ofOwnAge),
  }));
  const start = useEffectEvent(() => void loadFilter());
  useEffect(() => start(), []);

  return {
    filter,
    status: pages.isNextLost ? 'failed' : pages.status,
    users,
    place,
    isLimited,
    retry: pages.isNextLost ? pages.more : pages.refresh,
    turnTo(next: number) {
      setPlace(next);
      if (next >= users.length - few) pages.more();
    },
    choose(chosen: PeopleFilter) {
      setFilter(chosen);
      setChosen(true);
      void postForm({
        path: '/app/users/userParams.php',
        fields: { type: 'setPreferenceSwipe', value: saved(chosen) },
      });
    },
  };
}
