import { useSyncExternalStore } from 'react';

/** What several components show or change, outside the store. */
export interface SharedValue<Value> {
  get: () => Value;
  set: (value: Value) => void;
  /** As it was at the start. */
  clear: () => void;
  /** Calls back after each change, until the function that it returns is called. */
  watch: (changed: () => void) => () => void;
  /** For a component, which is drawn anew when the value changes. */
  useValue: () => Value;
}

/** The same for each key of its own: who shows one isn't drawn anew for the others. */
export interface SharedValues<Value> {
  get: (key: string) => Value | undefined;
  /** undefined: there is none any more. */
  set: (key: string, value: Value | undefined) => void;
  clear: () => void;
  /** Of those that have a value. */
  keys: () => string[];
  watch: (key: string, changed: () => void) => () => void;
  useValue: (key: string) => Value | undefined;
}

export function sharedValue<Value>(start: Value): SharedValue<Value> {
  const values = sharedValues<{ value: Value }>();
  const first = { value: start };
  const read = (now = first) => now.value;
  return {
    get: () => read(values.get('')),
    set(value) {
      if (value !== read(values.get(''))) values.set('', { value });
    },
    clear: values.clear,
    watch: (changed) => values.watch('', changed),
    useValue: () => read(values.useValue('')),
  };
}

export function sharedValues<Value>(): SharedValues<Value> {
  const values = new Map<string, Value>();
  const watchers = new Map<string, Set<() => void>>();
  const get = (key: string) => values.get(key);
  const tell = (key: string) => watchers.get(key)?.forEach((changed) => changed());

  function watch(key: string, changed: () => void) {
    const watching = watchers.get(key) ?? new Set();
    watchers.set(key, watching.add(changed));
    return () => {
      watching.delete(changed);
      if (watching.size === 0) watchers.delete(key);
    };
  }

  return {
    get,
    set(key, value) {
      if (values.get(key) === value) return;
      if (value === undefined) values.delete(key);
      else values.set(key, value);
      tell(key);
    },
    keys: () => [...values.keys()],
    watch,
    clear() {
      const keys = [...values.keys()];
      values.clear();
      keys.forEach(tell);
    },
    useValue: (key) => useWatched(watch, get, key),
  };
}

function useWatched<Value>(
  watch: (key: string, changed: () => void) => () => void,
  get: (key: string) => Value,
  key: string,
): Value {
  const read = () => get(key);
  return useSyncExternalStore((changed) => watch(key, changed), read, read);
}
