import type { Read } from '../../shared/net/shapes';
import { list, number, record, there } from '../../shared/net/shapes';

export const Counts = record({
  stats: there(
    record({
      allUsers: number,
      registeredToday: number,
      registeredYesterday: number,
      nbConnected: number,
      nbConnectedToday: number,
      nbConnectedYesterday: number,
      maxConnectedToday: number,
      maxConnectedYesterday: number,
      winTotal: number,
      winDay: number,
      winYesterday: number,
    }),
  ),
  /** Reports that wait, and unread messages to the service. */
  notifs: there(list(number)),
  quizzPending: number,
  userAskIdentity: number,
  ageCenter: number,
  userAskIdentityProfile: number,
  davovidirRequest: number,
  quizzReports: number,
  userAskUnban: number,
  contentsSuspicious: number,
  profileReviewNotif: number,
  usersShadowBan: number,
});
export type Counts = Read<typeof Counts>;
