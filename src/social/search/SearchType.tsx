import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '../../shared/open/names';
import { flag, list, number, record } from '../../shared/net/shapes';
import { useCountTogether } from '../../shared/state/apart';
import { DataContent, DataUser } from '../../shared/state/records';
import { PagedList } from '../../shared/lists/PagedList';
import type { PageAsked } from '../../shared/lists/usePagedList';
import { usePagedList } from '../../shared/lists/usePagedList';
import { UserRow } from '../../shared/people/UserRow';
import { Text } from '../../shared/ui/Text';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { ContentList, useContentList } from '../../content/ContentList';
import { capitalised } from './capitalised';
import * as texts from './texts';
import { counted } from '../../shared/words/counts';
import type { ScreenParams } from '../../shared/open/names';

type Asked = ScreenParams['SearchType'];

/** Everything of one kind that fits a search, or everybody who lives in a city. */
export default function SearchType({ route }: ScreenProps<'SearchType'>) {
  const { kind } = route.params;
  const isPeople = kind === 'users' || kind === 'city';
  return isPeople ? <Users {...route.params} /> : <Contents {...route.params} />;
}

const FoundUsers = record({ usersResults: list(DataUser), nbUsers: number, hasResults: flag });

function Users(asked: Asked) {
  const { nothing } = useTexts(texts.SearchType);
  const [count, setCount] = useState(0);
  const users = usePagedList({
    page: ({ offset, shown }: PageAsked<DataUser>) => ({
      ...form(asked, offset, shown),
      shape: FoundUsers,
    }),
    rows: ({ usersResults, nbUsers }, first) => {
      if (first) setCount(nbUsers);
      return usersResults;
    },
    isLast: ({ hasResults }) => !hasResults,
  });
  const shown = useCountTogether(count, users.rows);
  return (
    <PagedList
      list={users}
      threshold={2}
      header={<Count of={asked} count={users.status === 'ready' ? shown : null} />}
      empty={{ icon: 'account-search', title: nothing }}
    >
      {(user) => <UserRow user={user} from="searchUser" />}
    </PagedList>
  );
}

const FoundContents = record({
  contentsResults: list(DataContent),
  nbContents: number,
  hasResults: flag,
});

function Contents(asked: Asked) {
  const { nothing } = useTexts(texts.SearchType);
  const [count, setCount] = useState(0);
  const contents = useContentList({
    page: ({ offset, shown }) => ({ ...form(asked, offset, shown), shape: FoundContents }),
    rows: ({ contentsResults, nbContents }, first) => {
      if (first) setCount(nbContents);
      return contentsResults;
    },
    isLast: ({ hasResults }) => !hasResults,
    step: 10,
  });
  const shown = useCountTogether(count, contents.rows);
  return (
    <ContentList
      list={contents}
      threshold={2}
      header={<Count of={asked} count={contents.status === 'ready' ? shown : null} />}
      empty={{ icon: 'magnify-close', title: nothing }}
    />
  );
}

function form({ kind, searchText }: Asked, offset: number, shown: { id: string }[]) {
  return {
    path: '/app/utils/searchShow.php',
    fields: {
      searchText,
      limitNbContents: offset,
      limitNbUsers: offset,
      typeContent: kind,
      indexAlreadyLoaded: shown.map(({ id }) => id),
    },
    bare: true,
  };
}

/** It keeps its place until the service has counted. */
function Count({ of: { kind, searchText }, count }: { of: Asked; count: number | null }) {
  const words = useTexts(texts.SearchType);
  const found = counted(count ?? 0, words[kind], useLanguage());
  return (
    <Text color="quiet" center style={styles.count}>
      {count === null
        ? ' '
        : kind === 'city'
          ? `🌆 ${found} ${capitalised(searchText)}`
          : `${found} ${words.forYourSearch}`}
    </Text>
  );
}

const styles = StyleSheet.create({ count: { paddingHorizontal: 16, paddingVertical: 12 } });
