import { useEffect, useEffectEvent, useState } from 'react';
import { useContentList } from '../../../content/ContentList';
import { useSignal } from '../../../shared/basics/signal';
import type { ListSource, PagedRows } from '../../../shared/lists/usePagedList';
import { isNamed } from '../../../shared/state/ids';
import type { DataContent } from '../../../shared/state/records';
import { contentPublished } from '../../../shared/state/signals';

interface FeedSource<Data> extends ListSource<DataContent, Data> {
  /** The member looks at it: before that nothing is asked for. */
  shown: boolean;
  /** What they publish for themselves alone stands there too. */
  isOwn?: boolean;
}

/** A feed of the first tab: what the member publishes comes in on top. */
export function useFeed<Data>({
  shown,
  isOwn = false,
  ...source
}: FeedSource<Data>): PagedRows<DataContent> {
  const [isSeen, see] = useState(shown);
  if (shown && !isSeen) see(true);
  const list = useContentList({ ...source, of: isSeen ? 0 : null });

  useSignal(contentPublished, ({ contents, isPrivate }) => {
    if (!isSeen || (isPrivate && !isOwn)) return;
    list.change((rows) => [
      ...contents.filter(
        ({ id, typeContent }) => !rows.some((row) => isNamed(row, { value: id, typeContent })),
      ),
      ...rows,
    ]);
  });
  const tryAgain = useEffectEvent(() => {
    if (list.status === 'failed') void list.refresh();
  });
  useEffect(() => {
    if (shown) tryAgain();
  }, [shown]);
  return list;
}
