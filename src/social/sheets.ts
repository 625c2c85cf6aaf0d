import { bottomSheet } from '../app/sheets/sheet';
import type { DataUser } from '../app/store/records';
import type { Friend, PeopleFilter } from './friends/types';

export interface SocialSheets {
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

export const socialSheets = {
  modalFilterFriendsAdd: bottomSheet(() => import('./friends/sheets/Filter')),
  modalBFFManage: bottomSheet(() => import('./friends/sheets/ManagePair')),
  modalBFFDelete: bottomSheet(() => import('./friends/sheets/EndPair')),
  modalDeleteFollower: bottomSheet(() => import('./friends/sheets/DeleteFollower')),
};
