import { useEffect, useRef } from 'react';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { useSignal } from '../../shared/basics/signal';
import { commentReposted, contentOutdated } from '../../shared/state/signals';
import type { Comment } from './comment';
import { replaced } from './replaced';

/** The content was edited, reposted, continued or answered from elsewhere: its page loads anew. */
export function useReload(id: string, refresh: () => void): void {
  useSignal(contentOutdated, (outdated) => {
    if (outdated === id) refresh();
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
