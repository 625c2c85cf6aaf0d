import type { Id } from '../../app/store/ids';

export interface PeopleRoutes {
  UserShowContent: {
    /** Whose or what's list it is, as the service calls it: "followers", "pollVotes" ... */
    type: string;
    /** The member, content, comment ... that the list belongs to. */
    idContent: Id;
    title: string;
    /** For the followers of a hashtag. */
    hashtag?: string;
    /** For the likes of a member's first, second or third picture. */
    photoNB?: number;
  };
}

export const peopleScreens = { UserShowContent: () => import('./UserShowContent') };
