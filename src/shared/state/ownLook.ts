import { gradeMarks } from './grades';
import type { StoreState } from './store';

/** The member as others see them: what `Avatar` draws of `profileUpdate`. */
export const ownLook = (me: StoreState['profileUpdate']) => ({
  ...me.userInfos,
  ...gradeMarks(me.grade),
  userYear: me.userYear,
  isNew: me.isUserNew,
});
