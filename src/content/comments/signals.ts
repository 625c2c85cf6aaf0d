import { useEffect, useEffectEvent, useRef } from 'react';
import { sameId } from '../../shared/state/ids';
import { dispatch, useStore } from '../../shared/state/store';
import type { PagedRows } from '../../shared/lists/usePagedList';
import type { Comment } from './comment';
import { replaced } from './replaced';

/** The content was edited, reposted, continued or answered from elsewhere: its page loads anew. */
export function useReload(id: string, refresh: () => void): void {
  const wanted = useStore(({ contentsReducer }) =>
    sameId(contentsReducer.contentReloadID ?? '', id),
  );
  const reload = useEffectEvent(() => {
    dispatch({ type: 'SET_RELOAD_CONTENT', value: null });
    refresh();
  });
  useEffect(() => {
    if (wanted) reload();
  }, [wanted]);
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
    if (left.current) dispatch({ type: 'SET_RELOAD_CONTENT', value: id });
  };
}

/** A comment that the member has just shown on. */
export function useReposted(comments: PagedRows<Comment>): void {
  const id = useStore((state) => state.contentsReducer.newRepostedItem);
  const mark = useEffectEvent((reposted: string) => {
    if (!comments.rows.some((row) => row.id === reposted)) return;
    dispatch({ type: 'SET_NEW_ITEM_REPOSTED', value: null });
    comments.change((rows) =>
      replaced(rows, reposted, (now) => ({ ...now, reposted: true, nbRepost: now.nbRepost + 1 })),
    );
  });
  useEffect(() => {
    if (id !== null) mark(String(id));
  }, [id]);
}
