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
    ContentsLast: screen(() => import('./ContentsLast'), {
      title: { FR: 'Contenus récents', EN: 'Latest posts' },
    }),
    PollsExplore: screen(() => import('./PollsExplore'), {
      flat: true,
      title: { FR: 'Explorer les sondages', EN: 'Explore polls' },
    }),
    HashtagsShow: screen(() => import('./HashtagsShow'), { title: '' }),
    UserInterest: screen(() => import('./UserInterest'), {
      flat: true,
      title: { FR: "Centres d'intérêt", EN: 'Interests' },
    }),
  },
  sheets: {
    modalFilterPollsExplore: bottomSheet(() => import('./PollsFilter')),
  },
});
