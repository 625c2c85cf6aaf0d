import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useContentList } from '../../../content/ContentList';
import { uptime } from '../../../platform/uptime';
import { useSignal } from '../../../shared/basics/signal';
import type { ListSource, PagedRows } from '../../../shared/lists/usePagedList';
import { isNamed } from '../../../shared/state/ids';
import type { DataContent } from '../../../shared/state/records';
import { contentPublished, newsMissed } from '../../../shared/state/signals';

interface FeedSource<Data> extends ListSource<DataContent, Data> {
  /** The member looks at it: before that nothing is asked for. */
  shown: boolean;
  /** They have left the top. */
  away: boolean;
  /** What they publish for themselves alone stands there too. */
  isOwn?: boolean;
}

const hour = 3_600_000;

/** A feed of the first tab: what the member publishes comes in on top. */
export function useFeed<Data>({
  shown,
  away,
  isOwn = false,
  ...source
}: FeedSource<Data>): PagedRows<DataContent> {
  const [isSeen, see] = useState(shown);
  if (shown && !isSeen) see(true);
  const askedAt = useRef(0);
  const list = useContentList({
    ...source,
    of: isSeen ? 0 : null,
    onPage(data, first) {
      if (first) askedAt.current = uptime();
      source.onPage?.(data, first);
    },
  });

  useSignal(contentPublished, ({ contents, isPrivate }) => {
    if (!isSeen || (isPrivate && !isOwn)) return;
    list.change((rows) => [
      ...contents.filter(
        ({ id, typeContent }) => !rows.some((row) => isNamed(row, { value: id, typeContent })),
      ),
      ...rows,
    ]);
  });
  const isAtTop = useRef(!away);
  // Each content says how old it was then: in the morning "12 min" would stand over last evening's.
  // Who has read on keeps their place until they go back to the top, also if they do so before the answer is there.
  function renewOld() {
    const isOld = uptime() - askedAt.current > hour;
    if (list.status === 'ready' && !away && isOld) void list.renew(() => isAtTop.current);
  }
  useSignal(newsMissed, renewOld);
  const comeBack = useEffectEvent(renewOld);
  useEffect(() => {
    const wasAway = !isAtTop.current;
    isAtTop.current = !away;
    if (wasAway) comeBack();
  }, [away]);
  const tryAgain = useEffectEvent(() => {
    if (list.status === 'failed') void list.refresh();
  });
  useEffect(() => {
    if (shown) tryAgain();
  }, [shown]);
  return list;
}
