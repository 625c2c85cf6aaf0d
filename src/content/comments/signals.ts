import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { signal, useSignal } from '../../shared/basics/signal';
import { useInFront } from '../../shared/open/useInFront';
import { isUnderWay } from '../../shared/state/pages';
import { commentReposted, contentOutdated, newsMissed, pushCame } from '../../shared/state/signals';
import type { Comment } from './comment';
import { isOnItsWay } from './comment';
import { replaced } from './replaced';

/** Another page of the same has been opened. */
const openedAgain = signal<string>();

/**
 * The content was edited, reposted, continued or answered from elsewhere: its page loads anew. So does
 * one that a notification has opened a second time, for who comes back to it from there. What is returned
 * is to be called when others have written there.
 */
export function useReload(id: string, list: PagedRows<Comment>): () => void {
  const { rows, loadingMore, refresh, catchUp } = list;
  useSignal(contentOutdated, (outdated) => {
    if (outdated === id) void refresh();
  });

  const [isOld, setOld] = useState(false);
  // Before it listens itself.
  useEffect(() => openedAgain.send(id), [id]);
  useSignal(openedAgain, (opened) => {
    if (opened === id) setOld(true);
  });

  // The answer may not know yet what is being sent.
  const isBusy = isUnderWay(list) || loadingMore || rows.some(isOnItsWay);
  const isFree = useInFront() && !isBusy;
  const renew = useEffectEvent(() => {
    setOld(false);
    catchUp();
  });
  useEffect(() => {
    if (!isOld || !isFree) return;
    // Where others write all the time, whoever reads on gets the next page in between.
    const soon = setTimeout(renew, 300);
    return () => clearTimeout(soon);
  }, [isOld, isFree]);
  return () => setOld(true);
}

/**
 * Others write under a content while the member looks on, who is shown no push of it, or have done so while
 * the app was away. `onWritten` hears the first id that may be missing, where it is known.
 */
export function useWritten(
  idContent: string,
  { rows }: PagedRows<Comment>,
  onWritten: (id: number) => void,
): void {
  useSignal(newsMissed, () => onWritten(Infinity));
  useSignal(pushCame, ({ id, target }) => {
    const isNew = Number(target) > 0 && rows.every((row) => row.id !== target);
    if (id === idContent && isNew) onWritten(Number(target));
  });
}

/**
 * To be called when what was sent from a page has arrived. Its author may have left meanwhile and
 * come back to another page of the same: that one loads anew.
 */
export function useArrival(id: string): () => void {
  const left = useRef(false);
  useEffect(() => {
    left.current = false;
    return () => {
      left.current = true;
    };
  }, []);
  return () => {
    if (left.current) contentOutdated.send(id);
  };
}

/** A comment that the member has just shown on. */
export function useReposted(comments: PagedRows<Comment>): void {
  useSignal(commentReposted, (id) =>
    comments.change((rows) =>
      // Of one that has come since, the service counts it already.
      replaced(rows, id, (now) =>
        now.reposted ? now : { ...now, reposted: true, nbRepost: now.nbRepost + 1 },
      ),
    ),
  );
}
