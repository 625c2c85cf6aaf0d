import { useEffect, useRef } from 'react';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { signal, useSignal } from '../../shared/basics/signal';
import { useReturn } from '../../shared/open/useInFront';
import { commentReposted, contentOutdated } from '../../shared/state/signals';
import type { Comment } from './comment';
import { replaced } from './replaced';

/** Another page of the same has been opened. */
const openedAgain = signal<string>();

/**
 * The content was edited, reposted, continued or answered from elsewhere: its page loads anew. So does
 * one that a notification has opened a second time, for who comes back to it from there.
 */
export function useReload(id: string, { refresh, catchUp }: PagedRows<Comment>): void {
  useSignal(contentOutdated, (outdated) => {
    if (outdated === id) void refresh();
  });

  const isOld = useRef(false);
  // Before it listens itself.
  useEffect(() => openedAgain.send(id), [id]);
  useSignal(openedAgain, (opened) => {
    if (opened === id) isOld.current = true;
  });
  useReturn(() => {
    if (isOld.current) catchUp();
    isOld.current = false;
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
