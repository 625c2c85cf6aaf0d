import { session } from '../../shared/net/session';
import { getState } from '../../shared/state/store';
import type { Destination } from '../destination';
import { anew, renewed, to, toContent } from '../destination';
import type { PushData } from './pushData';

type Told = NonNullable<PushData[0]>[0];
type Extra = NonNullable<PushData[1]>;
type Route = (push: { id: string; told: Told | null; extra: Extra | null }) => Destination | null;

const list: Route = () => renewed(to('Notifications'));
const profile: Route = ({ id }) => anew(to('Profile', { id }));
const verification: Route = () => renewed(to('ProfileVerification'));
const loveGame: Route = () => renewed(to('RazareroHome'));
const grades: Route = () => to('Badges');
const shop: Route = () => to('Doro');
const referral: Route = () => renewed(to('Referral'));
const visits: Route = () => renewed(to('PremiumProfileVisit'));
const contest: Route = () => renewed(to('MissMisterHome'));
const group: Route = ({ id }) => to('GroupHome', { idGroup: id });
const ratings: Route = () => anew(to('ProfileReview', { idUser: session.idUserSession }));
const conversation = (with_: Told | Extra | null) =>
  with_ &&
  anew(
    to('MessagesContent', {
      idElseUser: with_.idElseUser,
      pseudoElseUser: with_.pseudoUser,
      profileImg: with_.profile_img,
    }),
  );

/** These have a place of their own, also when the staff sends them. */
const fixed: Partial<Record<string, Route>> = {
  user_follow: profile,
  user_follow_accept: profile,
  accept_bff: profile,
  user: profile,
  user_offer: profile,
  ask_bff: ({ id, extra }) => anew(to('Profile', { id, askBFF: true, askBFFName: extra?.bffName })),
  user_follow_request: list,
  tovregame_invit: () => to('TabsStack', { screen: 'TovreGame' }),
  vuzidirizo: () => renewed(to('VuzidIrizo')),
  user_like_vuzidirizo: ({ told }) =>
    told && anew(to('Profile', { id: session.idUserSession, contestPhoto: told.target })),
  user_tovreboost: list,
  swipe: () => to('UserFriendsAdd'),
  tovrelive: () => to('TovreLiveLobby'),
  question_ask_share: () => anew(to('QuestionsReceived', { openModalShare: true })),
  verification_success: verification,
  verification_refused: verification,
  ban_contest: () => renewed(to('UserBanContest')),
  razarero_like: loveGame,
  razarero: loveGame,
  razarero_match: ({ id }) => renewed(to('RazareroHome', { goToUser: id })),
  hashtag: ({ told }) => told && anew(to('HashtagsShow', { hashtag: told.id_poll })),
  premium: grades,
  detective: grades,
  vip: grades,
  veroz_first: () => to('BadgesAdherant'),
  referral_gift: shop,
  veroz_second: shop,
  success: () => renewed(to('Success')),
  veroz: () => to('Veroz'),
  roulette: () => to('Roulette'),
  message: ({ told }) => conversation(told),
  message_react: ({ extra }) => conversation(extra),
};

/** These lead to the content instead when the staff sends them about one. */
const usual: Partial<Record<string, Route>> = {
  askQuestion: () => renewed(to('QuestionsReceived')),
  referral_enter: referral,
  referral_success: referral,
  user_vov: list,
  roulette_won: list,
  notifications: list,
  user_ask_activity: () => anew(to('UserRequestActivity', { page: 1 })),
  user_accept_activity: ({ told }) =>
    told &&
    anew(to('ProfileInfos', { idUser: told.id_user_send, pseudoUser: told.pseudoUserSend })),
  interest: ({ told }) => told && anew(to('HashtagsShow', { hashtag: told.hashtag })),
  user_visit_profile: visits,
  user_screenshot: visits,
  admin: () => (getState().profileUpdate.userStatus > 0 ? to('AdminMenu') : null),
  zuzozodov: () => to('ZuzozOdov'),
  davovidir: contest,
  davovidir_refused: contest,
  davovidir_accepted: contest,
  davovidir_winner: contest,
  davovidir_finale_lost: contest,
  davovidir_first_lost: contest,
  davovidir_first_win: contest,
  dezarodader: () => to('DezarODader'),
  blindtest: () => to('BlindTest'),
  user_review_profile: ratings,
  user_review_profile_modify: ratings,
  group_ask: ({ told }) =>
    told && renewed(to('GroupOptions', { idGroup: told.id_poll, goSeeRequest: 1 })),
  group_accept: ({ told }) => told && to('GroupHome', { idGroup: told.id_poll }),
  group_msg: group,
  group,
  stories_show: () => to('StoriesShow', { type: 'showHomeStories' }),
  user_daily_bonus: () => to('GigsBuy'),
};

/** Kinds that never lead to the content that came along. */
const noContents = new Set([
  ...['user', 'premium', 'detective', 'vip', 'hashtag', 'razarero', 'ban_contest', 'davovidir'],
  ...['veroz', 'roulette', 'veroz_second', 'veroz_first', 'tovregame_invit', 'story_vote'],
  ...['story_show_user', 'story_show_user_mention', 'stories_show', 'story_create', 'tovrelive'],
  ...['tovrelive_room', 'message_react', 'question_ask_share', 'call', 'roulette_won'],
  ...['notifications', 'user_offer', 'swipe', 'group', 'user_tovreboost', 'vuzidirizo'],
  'user_like_vuzidirizo',
]);

/** The staff sends these too, about an event. */
const events = ['zuzozodov', 'dezarodader', 'notifications', 'blindtest'];

/** null: the app opens, and that is all. */
export function destinationOf(push: PushData): Destination | null {
  const { notif_type: type, id, isDashboard } = push;
  const told = push[0]?.[0] ?? null;
  const facts = { id, told, extra: push[1] };
  if (told?.isContent && !noContents.has(type)) return anew(toContent(told, id));
  if (fixed[type]) return fixed[type](facts);
  if (isDashboard && !events.includes(type)) return anew(to('windowContent', { type, id }));
  if (told?.typeContent === 'zuzozodov_duel') return list(facts);
  return usual[type]?.(facts) ?? null;
}
