import type { StoreState } from './store';

/** The member as others see them: what `Avatar` draws of `profileUpdate`. */
export const ownLook = (me: StoreState['profileUpdate']) => ({
  ...me.userInfos,
  vip: me.isVIPUser,
  detective: me.isDetectiveUser,
  premium: me.isPremiumUser,
  userYear: me.userYear,
  isNew: me.isUserNew,
});
