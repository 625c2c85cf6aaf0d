import { useState } from 'react';
import { useAppEvent } from '../../../shared/ask/appSocket';
import { useSignal } from '../../../shared/basics/signal';
import type { PagedRows } from '../../../shared/lists/usePagedList';
import { isMe } from '../../../shared/net/session';
import { record, text } from '../../../shared/net/shapes';
import { recentsPage, recentsStep } from '../../../shared/state/feedPages';
import type { DataContent } from '../../../shared/state/records';
import { tipClosed } from '../../../shared/state/signals';
import { getState } from '../../../shared/state/store';
import { useFeed } from './useFeed';

interface Recents extends PagedRows<DataContent> {
  /** How many contents others have published since these were asked for. */
  fresh: number;
  /** A piece of advice that came with the first page. */
  tip: DataContent | null;
}

/** The latest contents of everybody. */
export function useRecents(shown: boolean): Recents {
  const [tip, setTip] = useState<DataContent | null>(null);
  const [fresh, setFresh] = useState(0);
  useAppEvent('receivedNewContent', record({ data: text }), ({ data }) => {
    // Without an author it is anonymous.
    if (!isMe(data)) setFresh((count) => count + 1);
  });
  useSignal(tipClosed, () => setTip(null));
  const list = useFeed({
    shown,
    step: recentsStep,
    page: ({ first, refresh, offset, shown: rows }) =>
      first
        ? recentsPage(0, refresh ? '[]' : '0', isNewcomer())
        : recentsPage(
            offset,
            rows.map(({ index }) => index),
          ),
    rows: ({ lastContents }) => lastContents,
    onPage({ tricks }, first) {
      if (!first) return;
      setTip(tricks);
      // Those that came while it was asked for aren't in it.
      setFresh((count) => count - fresh);
    },
  });
  return { ...list, fresh, tip };
}

const isNewcomer = () => getState().profileUpdate.userInfos.profile_type === 5;
