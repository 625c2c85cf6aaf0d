import type { Feature } from '../feature';
import { account } from './account';
import { battleship } from './battleship';
import { bid } from './bid';
import { blindTestEvent } from './blindTestEvent';
import { bonus } from './bonus';
import { calls } from './calls';
import { chests } from './chests';
import { christmas } from './christmas';
import { connectFour } from './connectFour';
import { dailyQuiz } from './dailyQuiz';
import { baccalaureat } from './baccalaureat';
import { contentOptions } from './contentOptions';
import { contentWindow } from './contentWindow';
import { explorer } from './explorer';
import { feed } from './feed';
import { friends } from './friends';
import { gameInvitations } from './gameInvitations';
import { gameRanks } from './gameRanks';
import { games } from './games';
import { gifs } from './gifs';
import { groupChat } from './groupChat';
import { groups } from './groups';
import { grades } from './grades';
import { hashtags } from './hashtags';
import { live } from './live';
import { loveGame } from './loveGame';
import { memo } from './memo';
import { president } from './president';
import { uno } from './uno';
import { veva } from './veva';
import { vovuvorAded } from './vovuvorAded';
import { messages } from './messages';
import { nightRoom } from './nightRoom';
import { missMister } from './missMister';
import { notifications } from './notifications';
import { ownProfile } from './ownProfile';
import { people } from './people';
import { pollsDuo } from './pollsDuo';
import { photoContest } from './photoContest';
import { profileActions } from './profileActions';
import { profiles } from './profiles';
import { promotion } from './promotion';
import { publishing } from './publishing';
import { questions } from './questions';
import { quizParties } from './quizParties';
import { quizzes } from './quizzes';
import { ranks } from './ranks';
import { referral } from './referral';
import { memberReports } from './reports';
import { profileReviews } from './reviews';
import { rezizido } from './rezizido';
import { rockPaperScissors } from './rockPaperScissors';
import { roulette } from './roulette';
import { search } from './search';
import { session } from './session';
import { settings } from './settings';
import { shop } from './shop';
import { songCatalogue } from './songs';
import { soundBox } from './soundBox';
import { staffAges } from './staffAges';
import { staffChecks } from './staffChecks';
import { staffContents } from './staffContents';
import { staffHistories } from './staffHistories';
import { staffHome } from './staffHome';
import { staffLists } from './staffLists';
import { staffLogs } from './staffLogs';
import { staffMembers } from './staffMembers';
import { staffMoney } from './staffMoney';
import { staffPanel } from './staffPanel';
import { staffQueues } from './staffQueues';
import { staffStats } from './staffStats';
import { staffQuizzes } from './staffQuizzes';
import { staffReports } from './staffReports';
import { staffTalk } from './staffTalk';
import { startUp } from './startUp';
import { statistics } from './statistics';
import { stories } from './stories';
import { suspension } from './suspension';
import { talking } from './talking';
import { ticTacToe } from './ticTacToe';
import { userLists } from './userLists';
import { veroz } from './veroz';
import { verification } from './verification';
import { votes } from './votes';
import { weeklyQuiz } from './weeklyQuiz';
import { whoAnswered } from './whoAnswered';

/**
 * What the service answers. To add something that the app asks for:
 *
 * 1. Write `features/yours.ts`, which exports a `Feature`: one entry a path, one an event. `feature.ts`
 *    says what an entry gets and may answer; `votes.ts` is a good one to copy from.
 * 2. Name it here.
 *
 * To hand: `refuse(code, french, english)`; `findContent(call, kind, id)`, which keeps to what the
 * member may see; `showContent(content, call)`, `publicUser(member, call)` and the other records of
 * `records/`; `fields.list('indexAlreadyLoaded')` for paging; `keepFile()` of `medias.ts` for uploads;
 * `call.broadcast()` and `call.toMember()`; the relays of `relays.ts`; `perWorld()` for what your
 * feature remembers; `world.timers` and `world.connected` for what goes on by itself; `duel()` and
 * `room()` of `parties/` for games, see `parties/game.ts`. Sample people and texts stand in `world/`.
 */
export const features: Record<string, Feature> = {
  account,
  battleship,
  bid,
  blindTestEvent,
  bonus,
  calls,
  chests,
  christmas,
  connectFour,
  dailyQuiz,
  baccalaureat,
  contentOptions,
  contentWindow,
  explorer,
  feed,
  friends,
  gameInvitations,
  gameRanks,
  games,
  gifs,
  groupChat,
  groups,
  grades,
  hashtags,
  live,
  loveGame,
  memo,
  president,
  uno,
  veva,
  vovuvorAded,
  messages,
  nightRoom,
  missMister,
  notifications,
  ownProfile,
  people,
  pollsDuo,
  photoContest,
  profileActions,
  profileReviews,
  profiles,
  promotion,
  publishing,
  questions,
  quizParties,
  quizzes,
  ranks,
  referral,
  memberReports,
  rezizido,
  rockPaperScissors,
  roulette,
  search,
  session,
  settings,
  shop,
  songCatalogue,
  soundBox,
  staffAges,
  staffChecks,
  staffContents,
  staffHistories,
  staffHome,
  staffLists,
  staffLogs,
  staffMembers,
  staffMoney,
  staffPanel,
  staffQueues,
  staffStats,
  staffQuizzes,
  staffReports,
  staffTalk,
  startUp,
  statistics,
  stories,
  suspension,
  talking,
  ticTacToe,
  userLists,
  verification,
  veroz,
  votes,
  weeklyQuiz,
  whoAnswered,
};
