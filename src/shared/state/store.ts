import { useSyncExternalStore } from 'react';
import { signal } from '../basics/signal';
import { adminReducer } from './admin';
import { badgeCount } from './badgeCount';
import { callReducer } from './call';
import { contentsReducer } from './drafts';
import { homeReducers } from './home';
import { tovreLiveReducer } from './live';
import { mainReducer } from './main';
import { profileUpdate } from './member';
import { messages } from './messages';
import { notifications } from './notifications';
import type { ActionsOf } from './slice';
import { storiesReducer } from './stories';

const slices = {
  mainReducer,
  profileUpdate,
  homeReducers,
  messages,
  notifications,
  badgeCount,
  contentsReducer,
  storiesReducer,
  tovreLiveReducer,
  callReducer,
  adminReducer,
};

type Slices = typeof slices;
export type StoreState = { [Name in keyof Slices]: ReturnType<Slices[Name]['reduce']> };
export type StoreAction =
  { [Name in keyof Slices]: ActionsOf<Slices[Name]> }[keyof Slices] | { type: 'RESET_ALL_STATE' };

let current = next(undefined, { type: 'RESET_ALL_STATE' });
const changed = signal();

function next(state: StoreState | undefined, action: StoreAction): StoreState {
  const entries = Object.entries(slices).map(([name, slice]) => [
    name,
    slice.reduce(state?.[name as keyof Slices] as never, action),
  ]);
  return Object.fromEntries(entries) as StoreState;
}

export function getState(): StoreState {
  return current;
}

export function dispatch(action: StoreAction): void {
  current = next(current, action);
  changed.send();
}

/**
 * What a component reads of the store; it is drawn again when that value changes. `select` picks a
 * value that is there, and never makes a new list or object.
 */
export function useStore<Value>(select: (state: StoreState) => Value): Value {
  const read = () => select(getState());
  return useSyncExternalStore(changed.hear, read, read);
}
