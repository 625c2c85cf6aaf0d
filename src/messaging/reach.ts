import { number, numberOr, record } from '../shared/net/shapes';
import { fromStart } from '../shared/state/told';

/** Who reaches the member. */
export const reach = fromStart(
  record({
    /** Who may write: 0 everybody, 1 only members that one follows. */
    privacyMsgStatus: number,
    privacyDMProfilePicture: numberOr(1),
    /** Who may call: 0 everybody, 1 only members that one follows, 2 nobody. */
    callStatus: number,
  }),
);
