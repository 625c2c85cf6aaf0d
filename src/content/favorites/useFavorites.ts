import { list, record } from '../../shared/net/shapes';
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
    page: ({ offset }) => ({
      path: '/app/contents/favoritesShow.php',
      fields: { limitNbContents: offset },
      shape: Reply,
    }),
    rows: ({ dataContents, dataUsers }, first) => {
      const shown = first ? [] : getState().mainReducer.favoritesContents;
      dispatch({ type: 'SET_FAVORITE_CONTENTS', value: [...shown, ...dataContents] });
      if (first) dispatch({ type: 'SET_FAVORITE_USERS', value: dataUsers });
      return dataContents;
    },
    step: 10,
  });
  // Until the first page has come, the store still holds what the last visit found.
  const ready = pages.status === 'ready';

  return {
    // They all come with the first page.
    users: { ...pages, rows: ready ? users : [], loadingMore: false, more() {} },
    contents: { ...pages, rows: ready ? contents : [] },
  };
}
