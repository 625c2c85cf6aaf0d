import type { Id } from '../../shared/state/ids';
import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    UserShowContent: {
      /** Whose or what's list it is, as the service calls it: "followers", "pollVotes" ... */
      type: string;
      /** The member, content, comment ... that the list belongs to. */
      of: Id;
      title: string;
      /** For the followers of a hashtag. */
      hashtag?: string;
      /** For the likes of a member's first, second or third picture. */
      photoNB?: number;
    };
  }
}

export default feature({
  screens: {
    UserShowContent: screen(() => import('./UserShowContent'), { flat: true, title: '' }),
  },
});
