import { bottomSheet, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    ContentsLast: undefined;
    PollsExplore: undefined;
    /** With or without its "#". */
    HashtagsShow: { hashtag: string };
    UserInterest: undefined;
  }
  interface Sheets {
    modalFilterPollsExplore: { showAlreadyVoted: boolean; onChange: (show: boolean) => void };
  }
}

export default feature({
  screens: {
    ContentsLast: screen(() => import('./ContentsLast')),
    PollsExplore: screen(() => import('./PollsExplore')),
    HashtagsShow: screen(() => import('./HashtagsShow')),
    UserInterest: screen(() => import('./UserInterest'), { flat: true }),
  },
  sheets: {
    modalFilterPollsExplore: bottomSheet(() => import('./PollsFilter')),
  },
});
