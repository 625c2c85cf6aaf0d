import { defineSlice } from './slice';

interface GameState {
  /** The subjects picked for a duel of polls. */
  interestsChoosed: string[];
}

const initial = (): GameState => ({ interestsChoosed: [] });

export const gameReducer = defineSlice(initial, { SET_INTERETS_CHOOSE: 'interestsChoosed' }, {});
