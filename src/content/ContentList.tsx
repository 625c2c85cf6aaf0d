import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { keepContents } from '../app/store/contents';
import type { DataContent } from '../app/store/records';
import { PagedList } from '../app/ui/lists/PagedList';
import type { ListSource, ListView, PagedRows } from '../app/ui/lists/usePagedList';
import { usePagedList } from '../app/ui/lists/usePagedList';
import type { StateViewProps } from '../app/ui/StateView';
import { Content } from './card/Content';
import { ContentSkeleton } from './ContentSkeleton';

interface ContentListProps extends Pick<FlashListProps<DataContent>, 'onScroll'> {
  list: ListView<DataContent>;
  empty: StateViewProps;
  failure?: { title: string; retry: string };
  header?: ReactElement | null;
  /** How many screens before the end the next page is asked for. */
  threshold?: number;
  /** Height at its top that something lies over. */
  room?: number;
  ref?: Ref<FlashListRef<DataContent>>;
}

/** Contents of every kind, one card below the other. */
export function ContentList({ list, room = 0, ...rest }: ContentListProps) {
  return (
    <PagedList
      {...rest}
      list={list}
      room={room}
      contentContainerStyle={{ paddingTop: room + 10 }}
      keyOf={contentKey}
      getItemType={({ typeContent }) => typeContent}
      skeleton={<ContentSkeleton />}
    >
      {(content) => <Content item={content} />}
    </PagedList>
  );
}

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
