import type { AppStatus } from './appStatus';
import { appStatus } from './appStatus';
import type { Read } from '../net/shapes';
import { flag, id, record } from '../net/shapes';
import type { BadgeInfo, HatInfo } from './records';
import { defineSlice } from './slice';

export type ThemeName = 'white' | 'black' | 'colored';

interface MainState {
  /** The palette in force; "auto" only until start-up has settled it. */
  theme: ThemeName | 'auto';
  /** What the member chose. */
  themeStyled: ThemeName | 'auto';
  appStatus: AppStatus;

  /** Lowered while a game or a quiz fills the screen. */
  canShowAds: boolean;

  zuzozOdovStatus: boolean;
  dezarodaderStatus: boolean;
  razareroStatus: boolean;
  VEROZStatus: boolean;
  BlindTestStatus: boolean;
  /** The photo contest is open in phases 2 and 3. */
  vuzidirizoStatus: number;
  isChristmas: boolean;
  isHalloween: boolean;
  dezarodaderShowed: boolean;

  badges: BadgeInfo[];
  hats: HatInfo[];
  allSuperUsers: { fondator: string[]; admin: string[]; moderator: string[] };
  verifiedUsers: string[];
  adminPrefInfos: StaffPrivacy[];

  tovreGameInvitations: GameInvitation | null;
}

/** What a staff member keeps to themselves. */
export const StaffPrivacy = record({
  id_user: id,
  /** false hides that they are online. */
  lastActivity: flag,
  /** false hides what they have read. */
  seenMsg: flag,
});
export type StaffPrivacy = Read<typeof StaffPrivacy>;

export interface GameInvitation {
  /** The member who sends it. */
  idUserSession: string;
  game: string;
  pseudo: string;
  userProfileImg: string;
  /** The quiz or blind test to play. */
  dataQuizz: { id: string; title: string; icon: string } | null;
}

const initial = (): MainState => ({
  theme: 'auto',
  themeStyled: 'auto',
  appStatus: appStatus.startingUp,

  canShowAds: true,

  zuzozOdovStatus: false,
  dezarodaderStatus: false,
  razareroStatus: false,
  VEROZStatus: false,
  BlindTestStatus: false,
  vuzidirizoStatus: 0,
  isChristmas: false,
  isHalloween: false,
  dezarodaderShowed: false,

  badges: [],
  hats: [],
  allSuperUsers: { fondator: [], admin: [], moderator: [] },
  verifiedUsers: [],
  adminPrefInfos: [],

  tovreGameInvitations: null,
});

export const mainReducer = defineSlice(
  initial,
  {
    SET_THEME: 'theme',
    SET_THEME_STYLED: 'themeStyled',
    SET_APP_STATUS: 'appStatus',
    SET_ADS_STATUS: 'canShowAds',
    SET_ZUZOZODOV_STATUS: 'zuzozOdovStatus',
    SET_DEZARODADER_STATUS: 'dezarodaderStatus',
    SET_RAZARERO_STATUS: 'razareroStatus',
    SET_VEROZ_STATUS: 'VEROZStatus',
    SET_BLINDTEST_STATUS: 'BlindTestStatus',
    SET_VUZIDIRIZO_STATUS: 'vuzidirizoStatus',
    SET_STATUS_CHRISTMAS: 'isChristmas',
    SET_STATUS_HALLOWEEN: 'isHalloween',
    SET_DEZARODADER_SHOWED: 'dezarodaderShowed',
    SET_BADGES: 'badges',
    SET_HATS: 'hats',
    SET_SUPER_USERS: 'allSuperUsers',
    SET_VERIFIED_USERS: 'verifiedUsers',
    SET_ADMIN_INFOS: 'adminPrefInfos',
    SET_TOVREGAME_INVIT: 'tovreGameInvitations',
  },
  {},
);
