import type { DataUser } from '../../shared/state/records';
import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    UserShowAnswersDetective: {
      idContent: string;
      /** The content's kind, or that of the list of voters: "pollVotes". */
      typeContent: string;
      /** Which tab stands first: who looked, unless it says otherwise. */
      goTo?: 'votes';
    };
  }
  interface Sheets {
    /** `typeContent` as the list of voters names it: "pollVotes", "pollPhotosVotes" ... */
    modalDiscoverAnswer: {
      voter: Pick<DataUser, 'id' | 'pseudo' | 'profile_img'>;
      idContent: string;
      typeContent: string;
    };
    modalUserShowInfoSeeAnswer: undefined;
  }
}

export default feature({
  screens: {
    UserShowAnswersDetective: screen(() => import('./UserShowAnswersDetective'), {
      title: { FR: 'Qui a répondu\u00a0?', EN: 'Who answered?' },
      tint: 'white',
      ground: 'rgb(34, 146, 165)',
    }),
  },
  sheets: {
    modalDiscoverAnswer: bottomSheet(() => import('./sheets/DiscoverAnswer')),
    modalUserShowInfoSeeAnswer: dialog(() => import('./sheets/AboutAnswers')),
  },
});
