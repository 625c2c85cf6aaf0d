/*
 * Joins the sheets of the app and its features into one table from kind to look and loader, and
 * their parameter interfaces into one type by kind. The list of kinds at the end is the source of
 * the names: `SheetKind` is read from it, and both the table and `SheetParams` are keyed by that
 * union. The modal screen reads the table at run time and falls back to a placeholder when a kind
 * has no entry, so a kind may be listed before its body is written. Adding a finished sheet
 * therefore touches the list, the feature's table and the feature's interface.
 */
import type { AnsweredSheets } from '../../content/answered/sheets';
import { answeredSheets } from '../../content/answered/sheets';
import type { CardSheets } from '../../content/card/sheets';
import { cardSheets } from '../../content/card/sheets';
import type { CommentsSheets } from '../../content/comments/sheets';
import { commentsSheets } from '../../content/comments/sheets';
import type { CreateSheets } from '../../content/create/sheets';
import { createSheets } from '../../content/create/sheets';
import type { OptionsSheets } from '../../content/options/sheets';
import { optionsSheets } from '../../content/options/sheets';
import type { QuestionsSheets } from '../../content/questions/sheets';
import { questionsSheets } from '../../content/questions/sheets';
import type { ExploreSheets } from '../../feed/explore/sheets';
import { exploreSheets } from '../../feed/explore/sheets';
import type { HomeSheets } from '../../feed/home/sheets';
import { homeSheets } from '../../feed/home/sheets';
import type { ConversationsSheets } from '../../messaging/list/sheets';
import { conversationsSheets } from '../../messaging/list/sheets';
import type { NotificationsSheets } from '../../notifications/sheets';
import { notificationsSheets } from '../../notifications/sheets';
import type { ProfileSheets } from '../../profile/sheets';
import { profileSheets } from '../../profile/sheets';
import type { StartSheets } from '../../session/start/sheets';
import { startSheets } from '../../session/start/sheets';
import type { VisitorSheets } from '../../session/visitor/sheets';
import { visitorSheets } from '../../session/visitor/sheets';
import type { SettingsSheets } from '../../settings/sheets';
import { settingsSheets } from '../../settings/sheets';
import type { SocialSheets } from '../../social/sheets';
import { socialSheets } from '../../social/sheets';
import type { StoriesSheets } from '../../stories/sheets';
import { storiesSheets } from '../../stories/sheets';
import type { MediaSheets } from '../media/sheets';
import { mediaSheets } from '../media/sheets';
import type { OwnSheets } from './own/sheets';
import { ownSheets } from './own/sheets';
import type { Sheet } from './sheet';

/**
 * Which body stands behind each kind of sheet. A feature lists its sheets and their parameters in
 * its own `sheets.ts`; a body is fetched when it is first opened.
 */
export const sheets: Partial<Record<SheetKind, Sheet>> = {
  ...ownSheets,
  ...mediaSheets,
  ...startSheets,
  ...visitorSheets,
  ...cardSheets,
  ...optionsSheets,
  ...commentsSheets,
  ...createSheets,
  ...questionsSheets,
  ...answeredSheets,
  ...homeSheets,
  ...exploreSheets,
  ...profileSheets,
  ...socialSheets,
  ...notificationsSheets,
  ...conversationsSheets,
  ...settingsSheets,
  ...storiesSheets,
};

/** What the sheets are opened with. */
interface BuiltSheets
  extends
    OwnSheets,
    MediaSheets,
    StartSheets,
    VisitorSheets,
    CardSheets,
    OptionsSheets,
    CommentsSheets,
    CreateSheets,
    QuestionsSheets,
    AnsweredSheets,
    HomeSheets,
    ExploreSheets,
    ProfileSheets,
    SocialSheets,
    NotificationsSheets,
    ConversationsSheets,
    SettingsSheets,
    StoriesSheets {}

/**
 * Indexing the tuple type with `number` gives the union of its strings, so the names are written
 * once and serve both as values and as a type. Taking a string off the list makes the code that
 * opens a sheet by that name stop compiling, while a repeated string would change nothing in the
 * union. The list may stand further down because only its type is used here, not its value.
 */
export type SheetKind = (typeof sheetKinds)[number];

/**
 * Ties a kind to the parameters its body expects, so that an opener can be checked by the name it
 * passes. For example, `modalOptionsMessages` resolves to the entry in `OwnSheets`: a title, a
 * conversation and the callbacks `pin`, `setNotifications` and `remove`. The mapping runs over
 * `SheetKind`, so an interface member whose name isn't in the list is dropped here without an
 * error; a misspelt name shows up as a kind with loose parameters.
 */
export type SheetParams = {
  /**
   * The condition is decided for one kind at a time. A kind that `BuiltSheets` declares gets
   * exactly that type; one that it doesn't declare accepts an object of whatever form, or nothing,
   * which lets screens open a sheet that still has no body. Giving such a kind its interface
   * tightens the check at the places that already open it.
   */
  [Kind in SheetKind]: Kind extends keyof BuiltSheets ? BuiltSheets[Kind] : object | undefined;
};

/**
 * The names of all kinds, built or not. `as const` is essential: without it the elements would be
 * plain strings, `SheetKind` would widen to `string`, and `SheetParams` would fall to its loose
 * branch for whatever name is passed. The order and the group headings have no effect on the
 * types. A feature's table is spread into `sheets`, and the compiler doesn't look for surplus keys
 * in a spread, so a sheet that was never listed here raises no error there; it just can't be named
 * as a `SheetKind`.
 */
export const sheetKinds = [
  // App shell
  'modalGifs',
  'modalOptionsMessages',
  'modalLeavePrevent',
  // Start-up, sign-in and onboarding
  'modalLangageChooseRegister',
  'modalPseudoRegister',
  'modalAddReferRegister',
  // Content cards
  'modalOptionsContent',
  'modalMaskUser',
  'modalSecurityContent',
  'modalNotifContent',
  'modalDeleteRepost',
  'modalOptionsRepost',
  'modalDeleteContent',
  'modalEditContent',
  'modalShowEditedContent',
  'modalDeleteRepostComment',
  // Home feed
  'modalPatchNotes',
  'modalReferInfos',
  'modalShowQuestionShare',
  'modalReview',
  'modalFilterPollsExplore',
  // Content pages, creation and questions
  'modalContentDraws',
  'modalContentCreateParamsPrivate',
  'modalInfoContentCreate',
  'modalContentCreateParamsLimit',
  'modalLeaveContentCreate',
  'modalContentCreateEmojis',
  'modalShareQuestion',
  'modalAskQuestionRandom',
  'modalAnswerQuestion',
  'modalOptionsAnswer',
  'modalDeleteAnswer',
  'modalCommentLike',
  'modalDiscoverAnonymous',
  'modalContentSuite',
  'modalOptionsComment',
  'modalDeleteComment',
  // Profiles
  'modalOptionsProfile',
  'modalAskQuestion',
  'modalVovInfosProfile',
  'modalSocialFollowInfosProfile',
  'modalVuzidirizo',
  'modalMusicProfile',
  'modalFilterProfile',
  'modalInfosVov',
  'modalAddUserFavorite',
  // Search, social graph and rankings
  'modalFollowBlocked',
  'modalFilterFriendsAdd',
  'modalBFFManage',
  'modalBFFDelete',
  'modalBlockUser',
  'modalTreatBFF',
  'modalAskBFF',
  'modalDiscoverAnswer',
  'modalDeleteFollower',
  'modalUserShowInfoSeeAnswer',
  // Notifications
  'modalDeleteNotifs',
  'modalOptionsNotifs',
  'modalVovNotif',
  'modalTovreboostNotif',
  // Messaging and calls
  'modalDeleteConversation',
  'modalInfosMsgWelcome',
  'modalSetPrivacyMessages',
  'modalMediaChooseMessages',
  'modalOptionsMsgError',
  'modalMsgBlockedRestricted',
  'modalMsgBlockedSpam',
  'modalMsgBlockedWhatsapp',
  'modalOptionsMessage',
  // Stories
  'modalOptionsStory',
  'modalStoryPollCreate',
  'modalStoryTextCreate',
  // Groups
  'modalApprovedGigsOffer',
  'modalMediaChooseGroup',
  'modalGroupStatus',
  'modalGroupAsk',
  'modalGroupLeave',
  'modalGroupDelete',
  'modalGroupOptions',
  'modalGroupGiveGigs',
  'modalGroupAddScore',
  // Games hub, invitations and game frames
  'modalMsgPlayGames',
  'modalCurrentParties',
  // Duel games
  'modalRulesBattleship',
  'modalRulesConnectFour',
  'modalRulesRockPaperScissors',
  'modalRulesTicTacToe',
  // Card games
  'modalRulesPresident',
  'modalRulesUNO',
  // Word and memory games
  'modalCategoryBac',
  'modalWordsCategoryBac',
  'modalRulesVeroz',
  // Team arcade games
  'modalRulesVovuvorAded',
  'modalRulesVeva',
  // Community quizzes and blind tests
  'modalFilterBTest',
  'modalSearchBTest',
  'modalCodeBTest',
  'modalAdsZephlor',
  'modalCreateBTest',
  'modalBTestGoodAnswer',
  'modalWelcomeBTest',
  'modalWelcomeBTestShow',
  'modalBTestDelete',
  'modalFilterQuiz',
  'modalSearchQuizz',
  'modalCodeQuizz',
  'modalCreateQuizz',
  'modalQuizzGoodAnswer',
  'modalWelcomeQuizz',
  'modalWelcomeQuizzShow',
  'modalQuizzDelete',
  // Daily and weekly quizzes
  'modalVQuizCategory',
  // Live rooms
  'modalLiveCreate',
  'modalWelcomeLive',
  'modalOptionsLive',
  'modalAdminLive',
  'modalMsgAdminLive',
  'modalLiveExtras',
  'modalLiveGames',
  'modalLiveCreatePoll',
  // Night room, roulette and bets
  'modalRezizido',
  'modalZuzozOdovLaunchDuel',
  'modalZuzozOdovDuelResult',
  'modalZuzozOdovAcceptDuel',
  'modalZuzozOdovLeave',
  'modalZuzozOdovAcceptJustPrice',
  'modalRulesRoulette',
  'modalParticipateRoulette',
  // Contests and love game
  'modalErrorRazaRero',
  'modalDicoverRazaRero',
  'modalMissMisterVote',
  'modalLegendVuzidirizo',
  'modalDavovIdirBlockedVote',
  // Economy
  'modalApprovedBadge',
  'modalConfirmPremiumGigs',
  'modalProfileColors',
  'modalVIPColors',
  'modalShopColors',
  'modalShopOutlineColor',
  'modalShopBadge',
  'modalShopHat',
  'modalShopBuyEmojis',
  'modalWelcomeGigs',
  'modalGigsWon',
  'modalShowAdsGigs',
  'modalShowPremium',
  'modalGiftReferral',
  'modalShareRedeemCode',
  'modalBadgeBuy',
  'modalHatBuy',
  // Profile editing, verification and visitor statistics
  'modalPseudoChange',
  'modalOptionsProfileImgEdit',
  'modalOptionsProfileCoverEdit',
  'modalBuyOutline',
  'modalShowHistoryProfileReview',
  'modalAvertVerificationProfile',
  // Settings, account and reporting
  'modalTheme',
  'modalLangageChoose',
  'modalPrivacyMentions',
  'modalPrivacyActivity',
  'modalConfirmPrivateSetAccount',
  'modalDeleteAllContents',
  'modalAccountDelete',
  'modalInfosAccountModify',
  // Moderation dashboard and user administration
  'modalAdminAvert',
  'modalDeleteAvert',
  'modalFakeCheck',
  'modalAdminTag',
  'modalAdminBan',
  'modalAdminDeleteAccount',
  'modalOptionsAdminProfile',
  'modalAdminAskVerification',
  'modalAdminShadowBan',
  'modalAdminPermissionUser',
  'modalAdminBanAsk',
  'modalAdminGigs',
  'modalAdminUserParams',
  // Moderation lists, sanctions and verification
  'modalOptionsPermissionsStatus',
  'modalAdminRefuseUnban',
  'modalAdminReAskVerificationIDD',
  'modalAdminIP',
  'modalRefuseProfileVerification',
  // Moderation of contents, reports and logs
  'modalOptionsContentSuspicious',
  'modalOptionsLogs',
  'modalLogsArchives',
  'modalEditQuizReport',
  'modalOptionsReport',
  'modalTreatReport',
  'modalOptionsReportHistory',
  'modalAdminAvertAsk',
  'modalAdminSendPollDay',
  // Service operations, revenue and staff chat
  'modalConsole',
  'modalAdminServicing',
  'modalAdminAvertServicing',
] as const;
