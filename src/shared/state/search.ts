import type { DataUser } from './records';
import { defineSlice } from './slice';

interface SearchState {
  suggestUsers: DataUser[];
  /** Members opened from search results, the latest first. */
  recentsSearch: DataUser[];
}

const initial = (): SearchState => ({ suggestUsers: [], recentsSearch: [] });

export const searchReducer = defineSlice(
  initial,
  { SET_SUGGEST_USERS: 'suggestUsers', SET_RECENTS_SEARCH: 'recentsSearch' },
  {},
);
