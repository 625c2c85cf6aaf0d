import { highestGrade } from '../../shared/state/grades';
import { session } from '../../shared/net/session';
import type { Read, Shape } from '../../shared/net/shapes';
import {
  changed,
  flag,
  id,
  list,
  number,
  numberOr,
  oneOf,
  orEmpty,
  orNull,
  read,
  record,
  text,
  textOrNull,
} from '../../shared/net/shapes';
import { OwnedColor } from '../../shared/state/home';
import { StaffPrivacy } from '../../shared/state/main';
import { BestFriend, HeldChests } from '../../shared/state/member';
import { BadgeInfo, OutlineColor, UserInfos } from '../../shared/state/records';
import type { StoreAction } from '../../shared/state/store';
import { StoriesSeen, UserStories } from '../../shared/state/stories';

/** A palette: its places are ids, so none may move up. It comes as a list or as a record by id. */
const palette = <Color>(shape: Shape<Color>, none: Color) =>
  read<Color[]>((value) => Object.values(value ?? {}).map((color) => shape(color) ?? none), []);

/** What a stay needs to know before its first screen; features read the rest of the reply themselves. */
export const MainInfos = record({
  needPasswordUpdate: flag,
  updatedTerms: number,
  userBirthdate: textOrNull,
  serverVersion: number,
  requiredVersionIOS: number,
  requiredVersionAndroid: number,

  /** Empty, or 0: the one that was sent stays. */
  userTokenAccount: changed(text, (token) => (token === '0' ? '' : token)),
  userInfos: changed(
    record({ ...UserInfos.entries, id: text, followsUsersID: list(id) }),
    // The device knows whose record it has asked for.
    (own) => ({ ...own, id: own.id || session.idUserSession }),
  ),
  userStatus: number,
  isPremiumUser: flag,
  isDetectiveUser: flag,
  isVIPUser: flag,
  isNew: flag,
  userYear: number,
  userHats: list(id),
  userBadges: list(id),
  userColorsOutline: list(number),
  userChest: orEmpty(HeldChests),
  userColors: list(OwnedColor),
  allBlockedAndBlockerUsers: list(id),
  BFF: orNull(BestFriend),
  newVisitedProfile: number,
  questionsReceivedNB: number,

  hats: list(BadgeInfo),
  badges: list(BadgeInfo),
  allOutlineColors: palette(OutlineColor, { value1: '', value2: '', rarity: 0 }),
  allContentColors: palette(text, ''),
  allProfileColors: palette(record({ id, value: text }), { id: '', value: '' }),
  getAllSuperUsers: orEmpty(record({ fondator: list(id), admin: list(id), moderator: list(id) })),
  getVerifiedUsers: list(id),
  adminPrefInfos: list(StaffPrivacy),
  socketURL: list(text),
  giphyKEY: text,
  /** Films come in these sizes alone. */
  videoQuality: oneOf(['480p', '360p', '240p'], '480p'),

  nbAdsLuck: numberOr(0),
  homeSelectedCat: number,

  dataStories: list(UserStories),
  storiesViewed: list(StoriesSeen),
  isChristmas: flag,
  isHalloween: flag,
});
export type MainInfos = Read<typeof MainInfos>;

/** What each part of the reply does to the store, which is empty before it. */
export function actionsOf(infos: MainInfos): StoreAction[] {
  return [
    { type: 'SET_USER_INFOS', value: infos.userInfos },
    { type: 'SET_USER_STATUS', value: infos.userStatus },
    { type: 'SET_GRADE', value: highestGrade(infos) },
    { type: 'SET_USER_NEW', value: infos.isNew },
    { type: 'SET_USER_YEAR', value: infos.userYear },
    { type: 'SET_HATS_USER', value: infos.userHats },
    { type: 'SET_BADGES_USER', value: infos.userBadges },
    { type: 'SET_USER_OUTLINE_COLORS', value: infos.userColorsOutline },
    { type: 'SET_USER_CHEST', value: infos.userChest },
    { type: 'SET_COLOR_USER_CONTENT', value: infos.userColors },
    { type: 'SET_ALL_BLOCKS_USERS', value: infos.allBlockedAndBlockerUsers },
    { type: 'SET_BFF', value: infos.BFF },
    { type: 'SET_NB_PROFILE_VISITED', value: infos.newVisitedProfile },
    { type: 'SET_QUESTIONS_RECEIVED_NB', value: infos.questionsReceivedNB },

    { type: 'SET_HATS', value: infos.hats },
    { type: 'SET_BADGES', value: infos.badges },
    { type: 'SET_PROFILE_OUTLINE_COLOR', value: infos.allOutlineColors },
    { type: 'SET_SUPER_USERS', value: infos.getAllSuperUsers },
    { type: 'SET_VERIFIED_USERS', value: infos.getVerifiedUsers },
    { type: 'SET_ADMIN_INFOS', value: infos.adminPrefInfos },

    { type: 'SET_HOME_CAT', value: infos.homeSelectedCat },

    { type: 'SET_USERS_STORIES', value: infos.dataStories },
    { type: 'SET_STORIES_VIEWED', value: infos.storiesViewed },
    { type: 'SET_STATUS_CHRISTMAS', value: infos.isChristmas },
    { type: 'SET_STATUS_HALLOWEEN', value: infos.isHalloween },
  ];
}
