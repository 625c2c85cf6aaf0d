import type { Read } from '../shared/net/shapes';
import { number, numberOr, record } from '../shared/net/shapes';
import { fromStart } from '../shared/state/told';

const Reach = record({
  /** Who may write: 0 everybody, 1 only members that one follows. */
  privacyMsgStatus: number,
  /** 1: also members without a picture. */
  privacyDMProfilePicture: numberOr(1),
  /** Who may call: 0 everybody, 1 only members that one follows, 2 nobody. */
  callStatus: number,
});
export type Reach = Read<typeof Reach>;

/** Who reaches the member. */
export const reach = fromStart(Reach);
