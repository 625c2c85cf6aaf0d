import { bottomSheet } from '../../app/sheets/sheet';

/** The sheets of this folder, and what they are opened with. */
export interface ExploreSheets {
  modalFilterPollsExplore: { showAlreadyVoted: boolean; onChange: (show: boolean) => void };
}

export const exploreSheets = {
  modalFilterPollsExplore: bottomSheet(() => import('./PollsFilter')),
};
