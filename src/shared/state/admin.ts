import { defineSlice } from './slice';

/** What the staff's dashboard counts. */
export interface StaffStats {
  registeredToday: number;
  nbConnectedToday: number;
  nbConnected: number;
  /** The day's takings. */
  winDay: number;
  usersShadowBan: number;
  userAskIdentity: number;
  userAskIdentityProfile: number;
  reports: number;
  contentsSuspicious: number;
  userAskUnban: number;
  messages: number;
  /** Recent registrations that were flagged. */
  registeredAFDatas: { id: string; pseudo: string; nom: string; profile_img: string }[];
}

const initial = (): { stats: StaffStats } => ({
  stats: {
    registeredToday: 0,
    nbConnectedToday: 0,
    nbConnected: 0,
    winDay: 0,
    usersShadowBan: 0,
    userAskIdentity: 0,
    userAskIdentityProfile: 0,
    reports: 0,
    contentsSuspicious: 0,
    userAskUnban: 0,
    messages: 0,
    registeredAFDatas: [],
  },
});

export const adminReducer = defineSlice(initial, { SET_STATS_USER: 'stats' }, {});
