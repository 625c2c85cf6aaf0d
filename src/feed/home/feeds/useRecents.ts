import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppEvent } from '../../../shared/ask/appSocket';
import { isMe } from '../../../shared/net/session';
import { record, text } from '../../../shared/net/shapes';
import { keepContents } from '../../../shared/state/contents';
import { contentKey } from '../../../shared/state/ids';
import { askFeed, feedInHand, recentsPage, recentsStep } from '../../../shared/state/feedPages';
import type { DataContent } from '../../../shared/state/records';
import { dispatch, getState, useStore } from '../../../shared/state/store';
import { tipClosed } from '../../../shared/state/signals';
import { useNextPage } from '../../../shared/lists/useNextPage';
import type { ListView } from '../../../shared/lists/usePagedList';
import { useSignal } from '../../../shared/basics/signal';

const indexOf = ({ index }: DataContent) => index;

interface Recents extends ListView<DataContent> {
  refresh: () => Promise<void>;
  /** How many contents others have published since these were asked for. */
  fresh: number;
  /** A piece of advice that came with the first page. */
  tip: DataContent | null;
}

/** The latest contents of everybody. They are first asked for once `shown`. */
export function useRecents(shown: boolean): Recents {
  const stored = useStore((state) => state.homeReducers.lastContents);
  const [inHand] = useState(() => feedInHand(firstPage())?.lastContents ?? []);
  const [tip, setTip] = useState<DataContent | null>(null);
  const [{ loaded, failed, atEnd }, setOutcome] = useState({
    loaded: false,
    failed: false,
    atEnd: false,
  });
  const [asked, setAsked] = useState<'refresh' | 'more' | null>(null);
  const [fresh, setFresh] = useState(0);
  useAppEvent('receivedNewContent', record({ data: text }), ({ data }) => {
    // Without an author it is anonymous.
    if (!isMe(data)) setFresh((count) => count + 1);
  });
  useSignal(tipClosed, () => setTip(null));
  const rows = loaded || stored.length ? stored : inHand;
  /** The newest request; what another one brings comes too late. */
  const running = useRef<object>(null);
  useEffect(
    () => () => {
      running.current = null;
    },
    [],
  );
  const next = useNextPage(recentsStep);

  /** False: there is no answer. */
  async function load(kind: 'first' | 'refresh' | 'more', offset = 0): Promise<boolean> {
    const own = {};
    running.current = own;
    const counted = kind === 'more' ? 0 : fresh;
    const reply = await askFeed(
      kind === 'more' ? recentsPage(offset, rows.map(indexOf)) : firstPage(kind),
    );
    if (running.current !== own) return true;
    running.current = null;
    setAsked(null);
    if (reply.outcome !== 'done') {
      setOutcome((now) => ({ ...now, failed: true }));
      return false;
    }
    const { lastContents, tricks } = reply.data;
    keepContents(lastContents);
    // What was published or deleted meanwhile counts.
    const before = kind === 'more' ? getState().homeReducers.lastContents : [];
    const known = new Set(before.map(contentKey));
    const page = lastContents.filter((content) => !known.has(contentKey(content)));
    dispatch({ type: 'SET_LAST_CONTENTS', value: [...before, ...page] });
    setOutcome({ loaded: true, failed: false, atEnd: lastContents.length === 0 });
    setFresh((count) => count - counted);
    if (kind !== 'more') setTip(tricks);
    return true;
  }

  async function ask(kind: 'refresh' | 'more'): Promise<void> {
    // Whoever wants to see what is new doesn't wait for what lies below.
    if (kind === 'more' && running.current) return;
    setAsked(kind);
    if (kind === 'more') return next.ask((offset) => load('more', offset));
    await next.begin(() => load('refresh'), rows.length > 0);
  }

  const start = useEffectEvent(() => {
    if (!running.current && (!loaded || rows.length === 0)) void load('first');
  });
  useEffect(() => {
    if (shown) start();
  }, [shown]);

  const waits = !loaded && !failed;
  return {
    rows,
    status: rows.length
      ? 'ready'
      : waits || asked === 'refresh'
        ? 'loading'
        : failed
          ? 'failed'
          : 'ready',
    refreshing: asked === 'refresh' && rows.length > 0,
    loadingMore: asked === 'more',
    isNextLost: next.isNextLost,
    atEnd,
    fresh,
    refresh: () => ask('refresh'),
    more: () => {
      if (loaded && !atEnd) void ask('more');
    },
    tip,
  };
}

function firstPage(kind: 'first' | 'refresh' = 'first') {
  const isNewUser = getState().profileUpdate.userInfos.profile_type === 5;
  return recentsPage(0, kind === 'first' ? '0' : '[]', isNewUser);
}
