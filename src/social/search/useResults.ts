import { useState } from 'react';
import type { Read } from '../../shared/net/shapes';
import {
  flag,
  id,
  list,
  number,
  numberOrNull,
  record,
  text,
  textOrNull,
} from '../../shared/net/shapes';
import { useCountTogether, useTogether } from '../../shared/state/apart';
import { DataContent, DataUser } from '../../shared/state/records';
import type { ListView, PageAsked } from '../../shared/lists/usePagedList';
import { usePagedList } from '../../shared/lists/usePagedList';
import { useContentList } from '../../content/ContentList';

export const Hashtag = record({
  id,
  hashtag: id,
  src: textOrNull,
  rand1: number,
  rand2: number,
  rand3: number,
  rand4: number,
  rand5: number,
  rand6: number,
  typeMSG: text,
  nbFollowers: number,
  nbContents: number,
});
export type Hashtag = Read<typeof Hashtag>;

const Contents = record({
  /** 0: nothing that is listed belongs to the search. */
  status: numberOrNull,
  contentsResults: list(DataContent),
  hasResults: flag,
  usersResults: list(DataUser),
  nbUsers: number,
  nbContents: number,
  hasHashtags: list(Hashtag),
  /** The text is the name of a city. */
  foundedCity: flag,
});
/** What was found beside the contents. */
export type Found = Pick<
  Read<typeof Contents>,
  'usersResults' | 'nbUsers' | 'nbContents' | 'hasHashtags' | 'foundedCity'
>;

const Users = record({ usersResults: list(DataUser), hasResults: flag });
const Hashtags = record({ dataSearchedHashtags: list(Hashtag) });

const path = '/app/utils/searchShow.php';
const nobody: DataUser[] = [];
const ids = (rows: { id: string }[]) => rows.map((row) => row.id);

/** Looks for a text among contents, members and hashtags at once; a new text begins anew. */
export function useResults(searchText: string) {
  const [found, setFound] = useState<Found | null>(null);

  const contents = useContentList({
    of: searchText,
    page: ({ offset, shown }) => ({
      path,
      fields: {
        searchText,
        limitNbContents: offset,
        limitNbUsers: 0,
        indexAlreadyLoaded: ids(shown),
      },
      shape: Contents,
      bare: true,
    }),
    rows: ({ status, contentsResults, ...beside }, first) => {
      if (first) setFound(beside);
      return status === 0 ? [] : contentsResults;
    },
    isLast: ({ hasResults }) => !hasResults,
    step: 10,
  });

  const users = usePagedList({
    of: searchText,
    page: ({ offset, shown }: PageAsked<DataUser>) => ({
      path,
      fields: {
        searchText,
        limitNbContents: 0,
        limitNbUsers: offset,
        typeContent: 'users',
        indexAlreadyLoaded: ids(shown),
      },
      shape: Users,
      bare: true,
    }),
    rows: ({ usersResults }) => usersResults,
    isLast: ({ hasResults }) => !hasResults,
  });

  const hashtags = usePagedList({
    of: searchText,
    page: () => ({
      path: '/app/users/userInterest.php',
      fields: { searchText: searchText.replace('#', '') },
      shape: Hashtags,
      bare: true,
    }),
    rows: ({ dataSearchedHashtags }) => dataSearchedHashtags,
    isLast: () => true,
  });

  /**
   * Mostly all three have failed together: another try for one of them asks for the others as well.
   */
  function withRetry<List extends ListView<unknown>>(list: List): List {
    if (list.status !== 'failed') return list;
    const refresh = () => {
      for (const each of [contents, users, hashtags]) {
        if (each.status === 'failed') each.refresh();
      }
    };
    return { ...list, refresh };
  }

  // The pages leave out by themselves whom the member has blocked since.
  const usersResults = useTogether(found?.usersResults ?? nobody);
  const nbUsers = useCountTogether(found?.nbUsers ?? 0, found?.usersResults ?? nobody);
  const best = found && { ...found, usersResults, nbUsers };

  return {
    found: contents.status === 'ready' ? best : null,
    contents: withRetry(contents),
    users: withRetry(users),
    hashtags: withRetry(hashtags),
  };
}
