import { keptContents, keptUsers, userKept } from './kept';
import { useSignal } from '../../shared/basics/signal';
import { list, record } from '../../shared/net/shapes';
import { isNamed } from '../../shared/state/ids';
import { DataContent, FavoriteUser } from '../../shared/state/records';
import type { ListView } from '../../shared/lists/usePagedList';
import { useContentList } from '../ContentList';

const Reply = record({ dataContents: list(DataContent), dataUsers: list(FavoriteUser) });

interface Favorites {
  users: ListView<FavoriteUser>;
  contents: ListView<DataContent>;
}

/** Stars taken back since have moved up what comes next: what stands there already is left out. */
const hasLostStar = ({ typeContent, id: value }: DataContent) =>
  !keptContents.get().some((row) => isNamed(row, { typeContent, value }));

/** The service counts in pages of ten. */
const inTens = (count: number) => count - (count % 10);

/** The members and contents with a star. */
export function useFavorites(): Favorites {
  const users = keptUsers.useValue();
  const contents = keptContents.useValue();
  const pages = useContentList({
    step: 10,
    page: ({ offset, shown }) => ({
      path: '/app/contents/favoritesShow.php',
      fields: { limitNbContents: inTens(offset - shown.filter(hasLostStar).length) },
      shape: Reply,
    }),
    rows: ({ dataContents, dataUsers }, first) => {
      const shown = first ? [] : keptContents.get();
      const fresh = dataContents.filter(
        ({ typeContent, id: value }) => !shown.some((row) => isNamed(row, { typeContent, value })),
      );
      keptContents.set([...shown, ...fresh]);
      if (first) keptUsers.set(dataUsers);
      return fresh;
    },
  });
  useSignal(userKept, pages.catchUp);
  // Until the first page has come, what the last visit found still stands there.
  const ready = pages.status === 'ready';

  return {
    // They all come with the first page.
    users: {
      ...pages,
      rows: ready ? [...users] : [],
      loadingMore: false,
      isNextLost: false,
      more() {},
    },
    contents: { ...pages, rows: ready ? [...contents] : [] },
  };
}
