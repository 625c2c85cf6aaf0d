import type { FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { keepContents } from '../app/store/contents';
import type { DataContent } from '../app/store/records';
import { PagedList } from '../app/ui/lists/PagedList';
import type { ListSource, ListView, PagedRows } from '../app/ui/lists/usePagedList';
import { usePagedList } from '../app/ui/lists/usePagedList';
import type { StateViewProps } from '../app/ui/StateView';
import { Content } from './card/Content';
import { ContentSkeleton } from './ContentSkeleton';

interface ContentListProps {
  list: ListView<DataContent>;
  empty: StateViewProps;
  header?: ReactElement | null;
  /** How many screens before the end the next page is asked for. */
  threshold?: number;
  ref?: Ref<FlashListRef<DataContent>>;
}

/** Contents of every kind, one card below the other. */
export function ContentList({ list, ...rest }: ContentListProps) {
  return (
    <PagedList
      {...rest}
      list={list}
      contentContainerStyle={styles.list}
      keyOf={contentKey}
      getItemType={({ typeContent }) => typeContent}
      skeleton={<ContentSkeleton />}
    >
      {(content) => <Content item={content} />}
    </PagedList>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 10 } });

/** A list of contents that the service sends page by page. */
export function useContentList<Data>(
  source: ListSource<DataContent, Data>,
): PagedRows<DataContent> {
  return usePagedList({
    ...source,
    keyOf: contentKey,
    rows: (data, first) => {
      const contents = source.rows(data, first);
      keepContents(contents);
      return contents;
    },
  });
}

/** Ids are unique only within a kind. */
export function contentKey({ typeContent, id }: DataContent): string {
  return `${typeContent}/${id}`;
}
