/*
 * Merges what the features export into two tables of loaders, one by route name and one by account
 * state, and into one type that gives the parameters of a route. The names themselves come from
 * the stack's looks and the tabs, not from the features, so a name can exist before its screen
 * does: `screens` is partial, and a lookup may give undefined. A new feature has to be added
 * twice, its screens to the table and its interface to `BuiltRoutes`, because neither is derived
 * from the other.
 */
import type { ComponentType } from 'react';
import type { AnsweredRoutes } from '../content/answered/routes';
import { answeredScreens } from '../content/answered/routes';
import type { CardRoutes } from '../content/card/routes';
import { cardScreens } from '../content/card/routes';
import type { CommentsRoutes } from '../content/comments/routes';
import { commentsScreens } from '../content/comments/routes';
import type { CreateRoutes } from '../content/create/routes';
import { createScreens } from '../content/create/routes';
import type { FavoritesRoutes } from '../content/favorites/routes';
import { favoritesScreens } from '../content/favorites/routes';
import type { QuestionsRoutes } from '../content/questions/routes';
import { questionsScreens } from '../content/questions/routes';
import type { SoundBoxRoutes } from '../content/soundBox/routes';
import { soundBoxScreens } from '../content/soundBox/routes';
import type { VideoRoutes } from '../content/video/routes';
import { videoScreens } from '../content/video/routes';
import type { ExploreRoutes } from '../feed/explore/routes';
import { exploreScreens } from '../feed/explore/routes';
import type { HomeRoutes } from '../feed/home/routes';
import { homeScreens } from '../feed/home/routes';
import type { ConversationsRoutes } from '../messaging/list/routes';
import { conversationsScreens } from '../messaging/list/routes';
import type { NotificationsRoutes } from '../notifications/routes';
import { notificationsScreens } from '../notifications/routes';
import type { ProfileRoutes } from '../profile/routes';
import { profileScreens } from '../profile/routes';
import type { StartRoutes } from '../session/start/routes';
import { startGates, startScreens } from '../session/start/routes';
import { startUp } from '../session/start/startUp';
import type { VisitorRoutes } from '../session/visitor/routes';
import { visitorGates, visitorScreens } from '../session/visitor/routes';
import type { SocialRoutes } from '../social/routes';
import { socialScreens } from '../social/routes';
import type { PeopleRoutes } from '../social/people/routes';
import { peopleScreens } from '../social/people/routes';
import type { SearchRoutes } from '../social/search/routes';
import { searchScreens } from '../social/search/routes';
import type { StoriesRoutes } from '../stories/routes';
import { storiesScreens } from '../stories/routes';
import type { SettingsRoutes } from '../settings/routes';
import { settingsScreens } from '../settings/routes';
import { appStatus } from './appStatus';
import type { RouteName as StackRoute } from './routeLooks';
import type { TabName } from './tabs/tabNames';

/**
 * Which screen stands behind each route. A feature lists its screens and their parameters in its
 * own `routes.ts`; a screen is fetched when it is first opened.
 */
export const screens: Partial<Record<RouteName, Screen>> = {
  // The import stands inside an arrow function, so building the table fetches nothing; the call
  // does. Where two spreads hold the same key, the later one wins without a compile error.
  Test: () => import('./MultilineTextInputTest'),
  ...startScreens,
  ...visitorScreens,
  ...cardScreens,
  ...commentsScreens,
  ...createScreens,
  ...questionsScreens,
  ...answeredScreens,
  ...favoritesScreens,
  ...soundBoxScreens,
  ...videoScreens,
  ...homeScreens,
  ...exploreScreens,
  ...profileScreens,
  ...notificationsScreens,
  ...conversationsScreens,
  ...searchScreens,
  ...peopleScreens,
  ...socialScreens,
  ...settingsScreens,
  ...storiesScreens,
};

/** What the screens are opened with. */
interface BuiltRoutes
  extends
    StartRoutes,
    VisitorRoutes,
    CardRoutes,
    CommentsRoutes,
    CreateRoutes,
    QuestionsRoutes,
    AnsweredRoutes,
    FavoritesRoutes,
    SoundBoxRoutes,
    VideoRoutes,
    HomeRoutes,
    ExploreRoutes,
    ProfileRoutes,
    NotificationsRoutes,
    ConversationsRoutes,
    PeopleRoutes,
    SearchRoutes,
    SocialRoutes,
    SettingsRoutes,
    StoriesRoutes {}

/** Runs before all screens, so it comes with the app itself. */
export { startUp };

/** What is shown for each state of the account (`appStatus`). */
export const gates: Record<number, Screen | undefined> = {
  ...startGates,
  ...visitorGates,
  // Written after the spreads, so this entry wins should a feature list the same number. A state
  // without an entry gives undefined, which the value type makes the reader handle.
  [appStatus.signedIn]: () => import('./MainStack'),
};

/**
 * Stack names are the keys of `routeLooks`, staff screens included, so a new stack route starts
 * with a look there. Removing a look takes the name out of this union, unless a tab has it too.
 */
export type RouteName = StackRoute | TabName;

/**
 * Maps a route name to what it must be opened with. `BuiltRoutes` joins the features' interfaces,
 * and the compiler refuses two of them that declare one route with different types.
 */
export type RouteParams = {
  /**
   * A route that no feature interface declares still compiles, but loosely: it takes an object of
   * whatever form, or nothing. Declaring it in a feature's interface is what turns the check on.
   */
  [Route in RouteName]: Route extends keyof BuiltRoutes ? BuiltRoutes[Route] : object | undefined;
};

// Each screen has parameters of its own, checked where it is opened.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Screen = () => Promise<{ default: ComponentType<any> }>;
