import type { ReactElement } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '../../shared/lists/PagedList';
import { Text } from '../../shared/ui/Text';

interface PeopleProps<Row> {
  people: Row[];
  /** What the list says when it is empty. */
  nobody: string;
  header?: ReactElement;
  children: (person: Row) => ReactElement;
}

const portion = 40;

/** A list that the service sends whole; it is drawn in portions, like those that come in pages. */
export function People<Row>({ people, nobody, header, children }: PeopleProps<Row>) {
  const [shown, setShown] = useState(portion);
  const list = {
    rows: people.slice(0, shown),
    status: 'ready' as const,
    refreshing: false,
    loadingMore: false,
    atEnd: shown >= people.length,
    refresh() {},
    more: () => setShown(Math.min(shown + portion, people.length + portion)),
  };
  return (
    <PagedList
      list={list}
      header={header ?? <View style={styles.space} />}
      empty={
        <Text center weight="medium" style={styles.nobody}>
          {nobody}
        </Text>
      }
    >
      {children}
    </PagedList>
  );
}

const styles = StyleSheet.create({
  space: { height: 12 },
  nobody: { paddingVertical: 48, paddingHorizontal: 40, color: 'white' },
});
