/** How the stack presents each screen of a signed-in member. */
export interface RouteLook {
  /** Without a header the whole area is the screen's. */
  header: boolean;
  /** Without one the header shows the route's name, until the screen sets its own. */
  title?: string;
  /** On the left, or where the phone's system puts titles. */
  align?: 'left';
  /** No shadow under the header. */
  flat?: boolean;
  /** The header lies over the top of the screen, without a ground of its own. */
  clear?: boolean;
  /** Colour of the back arrow and the title. */
  tint?: string;
  /** Shown and removed at once. */
  still?: boolean;
  /** false: the back swipe is off. */
  swipe?: boolean;
  /** Lies over the screen below, which stays visible. */
  over?: boolean;
}

const bare = { header: false };
const plain = { header: true };
const left = { header: true, align: 'left' } as const;
const still = { still: true };
const over = { header: false, over: true, still: true };

/** Screens for staff alone: nothing that others write may lead there. */
export const staffRouteLooks = {
  // Moderation: members
  AdminMenu: plain,
  AgeCenter: plain,
  FakeDetector: plain,
  LogsHistory: plain,
  Panel: bare,
  User: plain,
  UserActivity: plain,
  UserProfile: plain,
  UserQuestionKnowRozider: plain,
  UserReasonDelete: plain,
  UserRender: plain,
  // Moderation: lists and checks
  Permissions: plain,
  UserBanContestAdmin: plain,
  UserBlocked: left,
  UserConnexionSince: plain,
  UserContentMedias: plain,
  UserIdentityVerification: plain,
  UserIP: plain,
  UserLastBan: plain,
  UserLastConnect: plain,
  UserLastRegister: plain,
  UserPinned: plain,
  UserProfileReview: left,
  UserProfileVerification: plain,
  UserProfileVerificationShow: plain,
  UserShadowBan: plain,
  UserSpam: plain,
  UserSuspectSearch: plain,
  // Moderation: contents, reports and logs
  Contents: left,
  ContentsFullscreen: left,
  ContentsMultiple: left,
  ContentsSpecific: left,
  ContentsSuspicious: plain,
  Logs: plain,
  LogsOther: plain,
  MissMisterRequest: plain,
  QuizzPending: plain,
  QuizzReports: plain,
  Reports: plain,
  ReportsHistory: plain,
  Stats: left,
  UserContents: left,
  // Service and staff chat
  Economy: plain,
  Messaging: plain,
  SecretChat: { ...plain, clear: true, tint: 'white', title: 'Chat secret' },
  Servicing: left,
  SettingsAdmin: left,
  UserGigs: plain,
  UserGigsHistory: plain,
  UserGradesHistory: plain,
  UserPremium: plain,
} satisfies Record<string, RouteLook>;

export const routeLooks = {
  // The shell
  Modal: over,
  TabsStack: bare,
  Test: plain,
  // Start-up and sign-in
  Tuto: { ...left, flat: true, title: '' },
  // Contents
  ModalSoundBox: over,
  // Home feed
  ContentsLast: left,
  HashtagsShow: left,
  PollsExplore: left,
  UserInterest: { ...left, flat: true },
  // Contents: pages, creation, questions
  contentCreate: bare,
  Favorites: { ...left, flat: true, tint: '#cca404', title: 'Mes favoris' },
  QuestionsReceived: { ...left, flat: true, title: 'Mes questions' },
  UserShowAnswersDetective: left,
  windowAnswersUnder: { ...left, flat: true },
  windowContent: { ...left, flat: true },
  // Profiles
  Profile: { ...left, title: '' },
  ProfileInfos: left,
  UserRequestActivity: left,
  // Search and friends
  BFF: bare,
  BlockedAccounts: left,
  Ranks: left,
  SearchType: left,
  UserFriendsAdd: { ...left, title: 'Ajouter des amis' },
  UserShowContent: { ...left, flat: true },
  // Notifications
  ModalAdmin: over,
  Notifications: left,
  // Messages and calls
  Call: { ...bare, ...still },
  ContentShare: left,
  MessagesContent: left,
  MessagesInfos: { ...plain, flat: true, title: '' },
  // Stories
  PhotoTake: bare,
  StoriesProfileCreate: { ...left, flat: true, title: 'Story à la une' },
  StoriesShow: over,
  StoriesViewsShow: {
    ...over,
    header: true,
    clear: true,
    title: 'Vues sur la story',
    align: 'left',
  },
  StoryCreate: { ...plain, swipe: false },
  Video: { ...plain, clear: true, title: '', tint: 'white' },
  // Groups
  GroupCreate: { ...left, flat: true, title: 'Créer mon groupe' },
  GroupHome: left,
  GroupOptions: left,
  GroupsExplore: { ...left, flat: true, title: 'Explorer les groupes' },
  // Games
  QuizzRanks: { ...left, flat: true, title: 'Classements' },
  TovreGameInvit: { ...left, flat: true, title: 'Invitations de jeu' },
  TovreGameLobby: { ...over, header: true, title: 'Salons de jeux' },
  TovreGameRanks: { ...left, flat: true, title: 'Classements' },
  // Duel games
  Battleship: bare,
  ConnectFour: bare,
  InterestSearch: left,
  PollsGame: bare,
  RockPaperScissors: bare,
  TicTacToe: bare,
  // Card games
  President: bare,
  Uno: bare,
  // Word and memory games
  Baccalaureat: bare,
  Memo: bare,
  Veroz: bare,
  // Arcade games
  Veva: { ...bare, swipe: false },
  VovuvorAded: bare,
  // Quizzes and blind tests of the community
  BlindTestCommunity: { ...left, clear: true, title: '' },
  BlindTestCommunityCreate: { ...left, clear: true, title: '' },
  BlindTestCommunityShow: { ...left, clear: true, title: '' },
  QuizzCommunity: { ...left, flat: true, title: 'Quizz' },
  QuizzCommunityCreate: { ...left, clear: true, title: '' },
  QuizzCommunityShow: { ...left, clear: true, title: '' },
  // Quizzes of the day and the week
  BlindTest: bare,
  DezarODader: bare,
  Quizz: { ...left, flat: true, title: 'Quizz' },
  QuizzCreate: { ...left, flat: true, title: 'Créer une question' },
  QuizzReport: { ...left, clear: true, title: 'Quizz' },
  // Live rooms
  TovreLiveLobby: left,
  TovreLiveRoom: left,
  TovreLiveWaiting: left,
  // Night room, roulette and bets
  Roulette: { ...plain, flat: true },
  ZuzozOdov: plain,
  ZuzozOdovJustPrice: { ...bare, ...still },
  // Contests and love game
  MissMisterCandidate: { ...left, flat: true, title: '' },
  MissMisterHistory: left,
  MissMisterHome: bare,
  MissMisterRegister: { ...left, flat: true, title: '' },
  MissMisterVotesDiscover: { ...left, flat: true, title: '' },
  RazareroHome: bare,
  RazareroProfile: { ...bare, ...still },
  RazareroSettings: { ...left, flat: true, title: 'Paramètres' },
  RazareroSwipe: bare,
  TovreNoel: bare,
  VuzidIrizo: left,
  // Economy
  Badges: { ...left, flat: true },
  BadgesAdherant: left,
  ChestBuy: { ...left, flat: true, title: 'Coffres' },
  DidoRizireConvert: { ...over, header: true, title: 'Convertir ses DidoRizire', align: 'left' },
  Doro: { ...left, tint: 'rgb(129, 205, 224)', title: 'Boutique & Doro' },
  GigsBet: bare,
  GigsBuy: { ...left, tint: 'rgb(129, 205, 224)', title: '' },
  ModalPurchase: over,
  PromoteContent: { ...left, flat: true, title: 'Promouvoir' },
  Referral: left,
  Success: { ...left, flat: true, ...still },
  UserBadges: { ...left, ...still },
  UserHats: { ...left, ...still },
  // Profile editing and statistics
  Analytics: { ...left, flat: true },
  PremiumProfileVisit: { ...left, flat: true },
  ProfileEdit: left,
  ProfileEditModal: { ...left, flat: true },
  ProfileReview: { ...left, flat: true, title: 'Notes de profil' },
  ProfileVerification: { ...left, flat: true, title: '' },
  // Settings and reports
  ContentReport: { ...left, flat: true, title: '' },
  ReportInfo: left,
  SettingsCat: left,
  SettingsContent: left,
  UserBanChat: bare,
  UserBanContest: { ...left, title: 'Contester un banissement' },
  ...staffRouteLooks,
} satisfies Record<string, RouteLook>;

export type RouteName = keyof typeof routeLooks;
