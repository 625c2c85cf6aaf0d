import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    PollsGame: {
      userElseInfos: { idElseUser: string; pseudoElseUser: string; profileImgElseUser: string };
      /** The member has accepted the invitation of the other one. */
      hasBeenInvited?: boolean;
    };
    /** Subjects for the polls of a duel with this member. */
    InterestSearch: { idElseUser: string };
  }
}

export default feature({
  screens: {
    PollsGame: screen(() => import('./PollsGame'), { header: false, again: true }),
    InterestSearch: screen(() => import('./InterestSearch'), {
      title: { FR: 'Sujets des sondages', EN: 'Subjects of the polls' },
    }),
  },
});
