import { appBuild } from '../../platform/device';
import type { AppStatus } from './appStatus';
import { appStatus } from './appStatus';
import type { Read } from '../net/shapes';
import { flag, id, record } from '../net/shapes';
import type { ContentNamed, Id } from './ids';
import { isNamed, sameId } from './ids';
import type { BadgeInfo, DataContent, FavoriteUser, HatInfo, SoundInfo } from './records';
import { defineSlice } from './slice';

export type ThemeName = 'white' | 'black' | 'colored';

interface MainState {
  /** The palette in force; "auto" only until start-up has settled it. */
  theme: ThemeName | 'auto';
  /** What the member chose. */
  themeStyled: ThemeName | 'auto';
  appStatus: AppStatus;

  userAppVersion: number;
  /** Legal texts to accept again: 1 the privacy policy, 2 the terms of use, 3 both. */
  updatedTerms: number;
  deviceAverts: number;
  typeAD: number;
  ads_interval_min: number;
  min_sec_before_first_ad: number;
  bannerAdsStatus: number;
  /** Lowered while a game or a quiz fills the screen. */
  canShowAds: boolean;
  tandrixoLuckShowAD: number;

  /** Sheets that are shown once: 0 still to be seen, 1 seen. */
  popupModalRefer: number;
  popupQuestionShare: number;
  popupUserInfoPrivacyMsg: number;
  popupInfoAdsGigs: number;
  popupInfoForYou: number;
  popupInfoContentCreate: number;
  popupInfoCreateQuizz: number;
  popupInfoCreateBTest: number;

  zuzozOdovStatus: boolean;
  dezarodaderStatus: boolean;
  razareroStatus: boolean;
  VEROZStatus: boolean;
  BlindTestStatus: boolean;
  /** The photo contest is open in phases 2 and 3. */
  vuzidirizoStatus: number;
  isChristmas: boolean;
  isChristmasGift: boolean;
  isHalloween: boolean;
  dezarodaderShowed: boolean;

  badges: BadgeInfo[];
  hats: HatInfo[];
  allSuperUsers: { fondator: string[]; admin: string[]; moderator: string[] };
  verifiedUsers: string[];
  adminPrefInfos: StaffPrivacy[];
  soundsBox: SoundInfo[];
  soundsBoxUserBought: string[];

  tovreGameInvitations: GameInvitation | null;
  adminMessageSocket: string | null;

  favoritesContents: DataContent[];
  favoritesUsers: FavoriteUser[];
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
  /** -1 an invitation, 0 a refusal, -2 a cancellation. */
  answer: number;
  /** The member who sends it. */
  idUserSession: string;
  idElseUser: string;
  game: string;
  gameFR: string;
  pseudo: string;
  userProfileImg: string;
  /** The quiz or blind test to play. */
  dataQuizz: { id: string; title: string; icon: string } | null;
}

const initial = (): MainState => ({
  theme: 'auto',
  themeStyled: 'auto',
  appStatus: appStatus.startingUp,

  userAppVersion: appBuild,
  updatedTerms: 0,
  deviceAverts: 0,
  typeAD: 0,
  ads_interval_min: 5,
  min_sec_before_first_ad: 0,
  bannerAdsStatus: 1,
  canShowAds: true,
  tandrixoLuckShowAD: 1000,

  popupModalRefer: 1,
  popupQuestionShare: 0,
  popupUserInfoPrivacyMsg: 1,
  popupInfoAdsGigs: 1,
  popupInfoForYou: 1,
  popupInfoContentCreate: 1,
  popupInfoCreateQuizz: 1,
  popupInfoCreateBTest: 1,

  zuzozOdovStatus: false,
  dezarodaderStatus: false,
  razareroStatus: false,
  VEROZStatus: false,
  BlindTestStatus: false,
  vuzidirizoStatus: 0,
  isChristmas: false,
  isChristmasGift: false,
  isHalloween: false,
  dezarodaderShowed: false,

  badges: [],
  hats: [],
  allSuperUsers: { fondator: [], admin: [], moderator: [] },
  verifiedUsers: [],
  adminPrefInfos: [],
  soundsBox: [],
  soundsBoxUserBought: [],

  tovreGameInvitations: null,
  adminMessageSocket: null,

  favoritesContents: [],
  favoritesUsers: [],
});

export const mainReducer = defineSlice(
  initial,
  {
    SET_THEME: 'theme',
    SET_THEME_STYLED: 'themeStyled',
    SET_APP_STATUS: 'appStatus',
    SET_APP_VERSION: 'userAppVersion',
    SET_TERMS_UPDATED: 'updatedTerms',
    SET_DEVICE_AVERTS: 'deviceAverts',
    SET_TYPE_AD: 'typeAD',
    SET_ADS_INTERVAL: 'ads_interval_min',
    SET_MIN_SEC_FIRST_AD: 'min_sec_before_first_ad',
    SET_BANNER_ADS_STATUS: 'bannerAdsStatus',
    SET_ADS_STATUS: 'canShowAds',
    SET_TANDRIXO_LUCK: 'tandrixoLuckShowAD',
    SET_USER_POPUP_REFER: 'popupModalRefer',
    SET_USER_POPUP_QUESTION_SHARE: 'popupQuestionShare',
    SET_USER_POPUP_PRIVACY_MSG: 'popupUserInfoPrivacyMsg',
    SET_USER_POPUP_ADS_GIGS: 'popupInfoAdsGigs',
    SET_USER_POPUP_FOR_YOU: 'popupInfoForYou',
    SET_USER_POPUP_CREATE_CONTENT: 'popupInfoContentCreate',
    SET_USER_POPUP_CREATE_QUIZZ: 'popupInfoCreateQuizz',
    SET_USER_POPUP_CREATE_BLINDTEST: 'popupInfoCreateBTest',
    SET_ZUZOZODOV_STATUS: 'zuzozOdovStatus',
    SET_DEZARODADER_STATUS: 'dezarodaderStatus',
    SET_RAZARERO_STATUS: 'razareroStatus',
    SET_VEROZ_STATUS: 'VEROZStatus',
    SET_BLINDTEST_STATUS: 'BlindTestStatus',
    SET_VUZIDIRIZO_STATUS: 'vuzidirizoStatus',
    SET_STATUS_CHRISTMAS: 'isChristmas',
    SET_STATUS_CHRISTMAS_GIFT: 'isChristmasGift',
    SET_STATUS_HALLOWEEN: 'isHalloween',
    SET_DEZARODADER_SHOWED: 'dezarodaderShowed',
    SET_BADGES: 'badges',
    SET_HATS: 'hats',
    SET_SUPER_USERS: 'allSuperUsers',
    SET_VERIFIED_USERS: 'verifiedUsers',
    SET_ADMIN_INFOS: 'adminPrefInfos',
    SET_SOUNDS_BOX: 'soundsBox',
    SET_SOUNDS_BOX_USER_BOUGHT: 'soundsBoxUserBought',
    SET_TOVREGAME_INVIT: 'tovreGameInvitations',
    SET_ADMIN_MESSAGE_SOCKET: 'adminMessageSocket',
    SET_FAVORITE_CONTENTS: 'favoritesContents',
    SET_FAVORITE_USERS: 'favoritesUsers',
  },
  {
    ADD_FAVORITE_CONTENT: (state, { value }: { value: DataContent }): MainState => ({
      ...state,
      favoritesContents: [value, ...state.favoritesContents],
    }),
    DELETE_FAVORITE_CONTENT: (state, deleted: ContentNamed): MainState => ({
      ...state,
      favoritesContents: state.favoritesContents.filter((content) => !isNamed(content, deleted)),
    }),
    DELETE_FAVORITE_USER: (state, { value }: { value: Id }): MainState => ({
      ...state,
      favoritesUsers: state.favoritesUsers.filter((user) => !sameId(user.id, value)),
    }),
  },
);
