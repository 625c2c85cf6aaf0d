import type { ReactElement } from 'react';
import { barred } from '../shared/people/barred';
import { peopleIn } from '../shared/state/apart';
import { keepContents } from '../shared/state/contents';
import { contentKey } from '../shared/state/ids';
import type { DataContent } from '../shared/state/records';
import type { LongListProps } from '../shared/lists/LongList.types';
import { PagedList } from '../shared/lists/PagedList';
import type { ListSource, ListView, PagedRows } from '../shared/lists/usePagedList';
import { usePagedList } from '../shared/lists/usePagedList';
import type { StateViewProps } from '../shared/ui/StateView';
import { Content } from './card/Content';
import { ContentSkeleton } from './ContentSkeleton';

interface ContentListProps extends Pick<
  LongListProps<DataContent>,
  'header' | 'past' | 'onPast' | 'ref'
> {
  list: ListView<DataContent>;
  empty: StateViewProps | ReactElement;
  failure?: { title: string; retry: string };
  /** How many screens before the end the next page is asked for. */
  threshold?: number;
  /** Height at its top that something lies over. */
  room?: number;
  /** Those, too, whom the member has masked in feeds: in what they have kept or asked themselves. */
  withMasked?: boolean;
}

/** Contents of every kind, one card below the other. */
export function ContentList({ list, withMasked, ...rest }: ContentListProps) {
  const { masked } = barred.useValue();
  const isHidden = (content: DataContent) =>
    masked.some(({ id }) => peopleIn(content).includes(id));
  const rows =
    withMasked || !masked.length ? list.rows : list.rows.filter((content) => !isHidden(content));

  return (
    <PagedList
      {...rest}
      list={{ ...list, rows }}
      lead={10}
      keyOf={contentKey}
      kindOf={({ typeContent }) => typeContent}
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
