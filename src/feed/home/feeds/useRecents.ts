import { useState } from 'react';
import { useAppEvent } from '../../../shared/ask/appSocket';
import { useSignal } from '../../../shared/basics/signal';
import type { PagedRows } from '../../../shared/lists/usePagedList';
import { isMe } from '../../../shared/net/session';
import { record, text } from '../../../shared/net/shapes';
import { pageInHand, recentsPage, recentsStep } from '../../../shared/state/feedPages';
import { isOwnNews } from '../../../shared/state/ownNews';
import type { DataContent, Trick } from '../../../shared/state/records';
import { tipClosed } from '../../../shared/state/signals';
import { getState } from '../../../shared/state/store';
import { useFeed } from './useFeed';

interface Recents extends PagedRows<DataContent> {
  /** How many contents others have published since these were asked for. */
  fresh: number;
  /** A piece of advice that came with the first page. */
  tip: Trick | null;
}

/** Without an author it is anonymous. */
const News = record({ data: text, dataContent: text });

/** The latest contents of everybody. */
export function useRecents(shown: boolean, away: boolean): Recents {
  const [tip, setTip] = useState(() => (shown ? tipIn(pageInHand(firstPage())) : null));
  const [fresh, setFresh] = useState(0);
  useAppEvent('receivedNewContent', News, ({ data: author, dataContent: mark }) => {
    if (!isMe(author) && !isOwnNews(mark)) setFresh((count) => count + 1);
  });
  useSignal(tipClosed, () => setTip(null));
  const list = useFeed({
    shown,
    away,
    step: recentsStep,
    page: ({ first, refresh, offset, shown: rows }) =>
      first
        ? firstPage(refresh)
        : recentsPage(
            offset,
            rows.map(({ index }) => index),
          ),
    rows: ({ lastContents }) => lastContents,
    onPage(data, first) {
      if (!first) return;
      setTip(tipIn(data));
      // Those that came while it was asked for aren't in it.
      setFresh((count) => count - fresh);
    },
  });
  return { ...list, fresh, tip };
}

/** Start-up may have asked for it already. */
const firstPage = (refresh = false) => recentsPage(0, refresh ? '[]' : '0', isNewcomer());

const tipIn = (page: { tricks: DataContent | null } | undefined) =>
  page?.tricks?.typeContent === 'trick' ? page.tricks : null;

const isNewcomer = () => getState().profileUpdate.userInfos.profile_type === 5;
