import type { DataUser } from './records';
import { defineSlice } from './slice';

interface SearchState {
  /** Members opened from search results, the latest first. */
  recentsSearch: DataUser[];
}

const initial = (): SearchState => ({ recentsSearch: [] });

export const searchReducer = defineSlice(initial, { SET_RECENTS_SEARCH: 'recentsSearch' }, {});
