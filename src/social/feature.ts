import type { DataUser } from '../shared/state/records';
import type { Friend, PeopleFilter } from './friends/types';
import { bottomSheet, feature, screen } from '../shared/open/feature';

declare global {
  interface Screens {
    Ranks: undefined;
    BlockedAccounts: undefined;
    /** The member's pair; `profileImg` is their friend's picture. */
    BFF: { idElseUser: string; profileImg: string };
    UserFriendsAdd: undefined;
  }
  interface Sheets {
    modalFilterFriendsAdd: { filter: PeopleFilter; onChange: (filter: PeopleFilter) => void };
    /** `name`: what the two call themselves. */
    modalBFFManage: { friend: Friend; name: string; onRenamed: (name: string) => void };
    modalBFFDelete: { friend: Friend };
    /** Asks before one of the member's followers is removed; `onGone(false)`: they stay after all. */
    modalDeleteFollower: {
      follower: Pick<DataUser, 'id' | 'pseudo' | 'profile_img'>;
      onGone: (isGone: boolean) => void;
    };
  }
}

export default feature({
  behind: [() => import('./blocked/Barred')],
  screens: {
    Ranks: screen(() => import('./rankings/Ranks'), {
      flat: true,
      title: { FR: 'Classements', EN: 'Rankings' },
    }),
    BlockedAccounts: screen(() => import('./blocked/BlockedAccounts'), {
      flat: true,
      title: { FR: 'Comptes bloqués et masqués', EN: 'Blocked and hidden accounts' },
    }),
    BFF: screen(() => import('./friends/BFF'), { header: false }),
    UserFriendsAdd: screen(() => import('./friends/UserFriendsAdd'), {
      title: { FR: 'Ajouter des amis', EN: 'Add friends' },
      tint: 'white',
      ground: 'rgb(225, 0, 101)',
    }),
  },
  sheets: {
    modalFilterFriendsAdd: bottomSheet(() => import('./friends/sheets/Filter')),
    modalBFFManage: bottomSheet(() => import('./friends/sheets/ManagePair')),
    modalBFFDelete: bottomSheet(() => import('./friends/sheets/EndPair')),
    modalDeleteFollower: bottomSheet(() => import('./friends/sheets/DeleteFollower')),
  },
});
