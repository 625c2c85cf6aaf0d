import { useSyncExternalStore } from 'react';
import { combineReducers, legacy_createStore as createStore } from 'redux';
import { adminReducer } from './admin';
import { badgeCount } from './badgeCount';
import { callReducer } from './call';
import { contentsReducer } from './drafts';
import { davovidirReducer } from './contest';
import { gameReducer } from './game';
import { homeReducers } from './home';
import { tovreLiveReducer } from './live';
import { mainReducer } from './main';
import { profileUpdate } from './member';
import { messages } from './messages';
import { notifications } from './notifications';
import { searchReducer } from './search';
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
  searchReducer,
  davovidirReducer,
  tovreLiveReducer,
  callReducer,
  gameReducer,
  adminReducer,
};

type Slices = typeof slices;
export type StoreState = { [Name in keyof Slices]: ReturnType<Slices[Name]['reduce']> };
export type StoreAction =
  { [Name in keyof Slices]: ActionsOf<Slices[Name]> }[keyof Slices] | { type: 'RESET_ALL_STATE' };

const store = createStore(
  combineReducers(
    Object.fromEntries(Object.entries(slices).map(([name, slice]) => [name, slice.reduce])),
  ),
);

export function getState(): StoreState {
  return store.getState() as unknown as StoreState;
}

export function dispatch(action: StoreAction): void {
  store.dispatch(action);
}

/**
 * What a component reads of the store; it is drawn again when that value changes. `select` picks a
 * value that is there, and never makes a new list or object.
 */
export function useStore<Value>(select: (state: StoreState) => Value): Value {
  const read = () => select(getState());
  return useSyncExternalStore(store.subscribe, read, read);
}
