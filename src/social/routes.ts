export interface SocialRoutes {
  Ranks: undefined;
  BlockedAccounts: undefined;
  /** The member's pair; `profileImg` is their friend's picture. */
  BFF: { idElseUser: string; profileImg: string };
  UserFriendsAdd: undefined;
}

export const socialScreens = {
  Ranks: () => import('./rankings/Ranks'),
  BlockedAccounts: () => import('./blocked/BlockedAccounts'),
  BFF: () => import('./friends/BFF'),
  UserFriendsAdd: () => import('./friends/UserFriendsAdd'),
};
