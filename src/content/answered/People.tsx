import type { ReactElement } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '../../shared/lists/PagedList';
import { wholeList } from '../../shared/lists/wholeList';
import { Text } from '../../shared/ui/Text';
import type { AnswersProps } from './useAnswers';

interface PeopleProps<Row> {
  people: Row[];
  source: AnswersProps['source'];
  /** What the list says when it is empty. */
  nobody: string;
  header?: ReactElement;
  children: (person: Row) => ReactElement;
}

const portion = 40;

/** A list that the service sends whole; it is drawn in portions, like those that come in pages. */
export function People<Row>({ people, source, nobody, header, children }: PeopleProps<Row>) {
  const [shown, setShown] = useState(portion);
  return (
    <PagedList
      list={{
        ...wholeList(people.slice(0, shown), source),
        more: () => shown < people.length && setShown(shown + portion),
      }}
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
