import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { Review, Reviews } from './records';

declare global {
  interface Screens {
    ProfileReview: { idUser: string };
    ProfileReviewWrite: {
      about: { id: string; pseudo: string; profile_img: string };
      /** The member's own review, to change it. */
      own?: Review;
      /** Shows on the page below what has been sent. */
      onSent: (change: (now: Reviews) => Reviews) => void;
    };
  }
  interface Sheets {
    /** `about`: whom it rates. */
    modalShowHistoryProfileReview: { review: Review; about: string };
  }
}

export default feature({
  screens: {
    ProfileReview: screen(() => import('./ProfileReview'), {
      flat: true,
      title: { FR: 'Notes de profil', EN: 'Profile ratings' },
    }),
    ProfileReviewWrite: screen(() => import('./ProfileReviewWrite'), { flat: true, title: '' }),
  },
  sheets: { modalShowHistoryProfileReview: bottomSheet(() => import('./History')) },
});
