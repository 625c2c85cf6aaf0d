import { list, record } from '../../shared/net/shapes';
import { isNamed } from '../../shared/state/ids';
import { DataContent, FavoriteUser } from '../../shared/state/records';
import { dispatch, getState, useStore } from '../../shared/state/store';
import type { ListView } from '../../shared/lists/usePagedList';
import { useContentList } from '../ContentList';

const Reply = record({ dataContents: list(DataContent), dataUsers: list(FavoriteUser) });

interface Favorites {
  users: ListView<FavoriteUser>;
  contents: ListView<DataContent>;
}

/** Both lists stand in the store, where the star on a card or a profile changes them too. */
export function useFavorites(): Favorites {
  const users = useStore((state) => state.mainReducer.favoritesUsers);
  const contents = useStore((state) => state.mainReducer.favoritesContents);
  const pages = useContentList({
    page: ({ first }) => ({
      path: '/app/contents/favoritesShow.php',
      fields: { limitNbContents: first ? 0 : nextPage() },
      shape: Reply,
    }),
    rows: ({ dataContents, dataUsers }, first) => {
      const shown = first ? [] : getState().mainReducer.favoritesContents;
      const fresh = dataContents.filter(
        ({ typeContent, id: value }) => !shown.some((row) => isNamed(row, { typeContent, value })),
      );
      dispatch({ type: 'SET_FAVORITE_CONTENTS', value: [...shown, ...fresh] });
      if (first) dispatch({ type: 'SET_FAVORITE_USERS', value: dataUsers });
      return fresh;
    },
  });
  // Until the first page has come, the store still holds what the last visit found.
  const ready = pages.status === 'ready';

  return {
    // They all come with the first page.
    users: {
      ...pages,
      rows: ready ? users : [],
      loadingMore: false,
      isNextLost: false,
      more() {},
    },
    contents: { ...pages, rows: ready ? contents : [] },
  };
}

/**
 * The service counts in pages of ten. Stars given and taken since have moved what comes next: what
 * stands there already is left out.
 */
function nextPage(): number {
  const { length } = getState().mainReducer.favoritesContents;
  return length - (length % 10);
}
