import { defineSlice } from './slice';

/** What has just happened in the contest, until its home is left: the service tells the rest. */
interface ContestState {
  /** 2 once the member has just applied. */
  isCandidate: number;
  /** The candidate just voted for, alone in the list. */
  hasVotedMiss: VotedCandidate[];
  hasVotedMister: VotedCandidate[];
}

export interface VotedCandidate {
  id_user: string;
  nom: string;
  profile_img: string;
  spendTime: string;
  avgReview: number;
  speech: string;
}

const initial = (): ContestState => ({ isCandidate: 0, hasVotedMiss: [], hasVotedMister: [] });

export const davovidirReducer = defineSlice(
  initial,
  {
    SET_CANDIDATE: 'isCandidate',
    SET_HAS_VOTED_MISS: 'hasVotedMiss',
    SET_HAS_VOTED_MISTER: 'hasVotedMister',
  },
  {},
);
