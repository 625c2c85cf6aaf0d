import { useSyncExternalStore } from 'react';

export interface SharedList<Item> {
  get: () => readonly Item[];
  set: (items: readonly Item[]) => void;
  /** For the component that shows it. */
  useAll: () => readonly Item[];
}

/** A list that anything may change and one component shows, whatever screen is open. */
export function sharedList<Item>(): SharedList<Item> {
  let items: readonly Item[] = [];
  const watchers = new Set<() => void>();
  const get = () => items;
  const watch = (watcher: () => void) => {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  };
  return {
    get,
    set(next) {
      items = next;
      watchers.forEach((tell) => tell());
    },
    useAll: () => useSyncExternalStore(watch, get, get),
  };
}
