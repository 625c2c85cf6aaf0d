import answered from '../content/answered/feature';
import comments from '../content/comments/feature';
import create from '../content/create/feature';
import favorites from '../content/favorites/feature';
import options from '../content/options/feature';
import questions from '../content/questions/feature';
import soundBox from '../content/soundBox/feature';
import video from '../content/video/feature';
import bonus from '../economy/bonus/feature';
import chests from '../economy/chests/feature';
import grades from '../economy/grades/feature';
import collections from '../economy/collections/feature';
import referral from '../economy/referral/feature';
import exchange from '../economy/exchange/feature';
import shop from '../economy/shop/feature';
import explore from '../feed/explore/feature';
import home from '../feed/home/feature';
import games from '../games/feature';
import groups from '../groups/feature';
import live from '../live/feature';
import call from '../messaging/call/feature';
import bet from '../events/bet/feature';
import christmas from '../events/christmas/feature';
import loveGame from '../events/loveGame/feature';
import roulette from '../events/roulette/feature';
import missMister from '../events/missMister/feature';
import photoContest from '../events/photoContest/feature';
import nightRoom from '../events/nightRoom/feature';
import conversation from '../messaging/conversation/feature';
import infos from '../messaging/infos/feature';
import conversations from '../messaging/list/feature';
import share from '../messaging/share/feature';
import edit from '../mine/edit/feature';
import pick from '../mine/pick/feature';
import reviews from '../mine/reviews/feature';
import verify from '../mine/verify/feature';
import visits from '../mine/visits/feature';
import notifications from '../notifications/feature';
import profile from '../profile/feature';
import quizzes from '../quizzes/feature';
import dailyQuiz from '../quizzes/daily/feature';
import quizEvents from '../quizzes/events/feature';
import start from '../session/start/feature';
import visitor from '../session/visitor/feature';
import settings from '../settings/feature';
import suspension from '../settings/suspension/feature';
import chat from '../shared/chat/feature';
import media from '../shared/media/feature';
import { add } from '../shared/open/added';
import stack from '../shared/stack/feature';
import social from '../social/feature';
import people from '../social/people/feature';
import search from '../social/search/feature';
import stories from '../stories/feature';
import storyMaking from '../stories/make/feature';
import shell from './feature';

/**
 * Everything that the app can do, but for staff (`staffFeatures.ts`). What goes on behind the screens
 * starts in this order.
 */
add([
  shell,
  stack,
  media,
  chat,
  start,
  visitor,
  home,
  explore,
  answered,
  comments,
  create,
  favorites,
  options,
  questions,
  soundBox,
  video,
  profile,
  social,
  people,
  search,
  conversations,
  conversation,
  call,
  infos,
  share,
  groups,
  live,
  notifications,
  stories,
  games,
  quizzes,
  dailyQuiz,
  quizEvents,
  shop,
  exchange,
  referral,
  collections,
  grades,
  chests,
  bonus,
  storyMaking,
  nightRoom,
  missMister,
  photoContest,
  bet,
  christmas,
  loveGame,
  roulette,
  settings,
  suspension,
  edit,
  pick,
  reviews,
  verify,
  visits,
]);
