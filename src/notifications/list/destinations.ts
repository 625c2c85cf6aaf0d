import { session } from '../../shared/net/session';
import type { DataNotification } from '../../shared/state/notifications';
import type { Destination } from '../destination';
import { to, toContent } from '../destination';

type Route = (notification: DataNotification) => Destination;

const verification: Route = () => to('ProfileVerification');
const referral: Route = () => to('Referral');
const contest: Route = () => to('MissMisterHome');
const visits: Route = () => to('PremiumProfileVisit');
const grades: Route = () => to('Badges');
const shop: Route = () => to('Doro');
const ratings: Route = () => to('ProfileReview', { idUser: session.idUserSession });
const sender: Route = ({ id_user_send }) => to('Profile', { id: id_user_send });
const ownPicture: Route = ({ target }) =>
  to('Profile', { id: session.idUserSession, picture: Number(target) });

/** These lead to a place of their own, whatever content they mention. */
const fixed: Partial<Record<string, Route>> = {
  verification_success: verification,
  verification_refused: verification,
  verification_ask: verification,
  referral_success: referral,
  referral_enter: referral,
  razarero_like: () => to('RazareroHome'),
  razarero_match: ({ id_poll }) => to('RazareroHome', { goToUser: id_poll }),
  veroz_first: () => to('BadgesAdherant'),
  group_ask: ({ id_poll }) => to('GroupOptions', { idGroup: id_poll, goSeeRequest: 1 }),
  group_accept: ({ id_poll }) => to('GroupHome', { idGroup: id_poll }),
  vip_finished: grades,
  detective_finished: grades,
  premium_finished: grades,
  user_visit_profile: visits,
  user_screenshot: visits,
  davovidir_refused: contest,
  davovidir_accepted: contest,
  davovidir_winner: contest,
  davovidir_first_win: contest,
  davovidir_finale_lost: contest,
  davovidir_first_lost: contest,
  vuzidirizo_first_week: () => to('VuzidIrizo'),
  vuzidirizo_first_day: () => to('VuzidIrizo'),
  story_show_user_mention: ({ id_user_send, id_poll }) =>
    to('StoriesShow', { idUser: id_user_send, idStory: id_poll }),
  user_like_vuzidirizo: ({ target }) =>
    to('Profile', { id: session.idUserSession, contestPhoto: target }),
};

/** These go by their kind unless a content came along. */
const usual: Partial<Record<string, Route>> = {
  user_follow: sender,
  user_follow_accept: sender,
  user_follow_request: sender,
  accept_bff: sender,
  modify_bff: sender,
  ask_bff: ({ id_user_send, subject, bffName }) =>
    to('Profile', { id: id_user_send, askBFF: true, askBFFName: subject || bffName }),
  askQuestion: ({ id_poll }) => to('Profile', { id: session.idUserSession, question: id_poll }),
  success: () => to('Success'),
  referral_gift: shop,
  veroz_second: shop,
  roulette_won: shop,
  user_offer: shop,
  user_ask_activity: () => to('UserRequestActivity', { page: 1 }),
  user_accept_activity: ({ id_user_send, pseudoUserSend }) =>
    to('ProfileInfos', { idUser: id_user_send, pseudoUser: pseudoUserSend }),
  user_review_profile: ratings,
  user_review_profile_modify: ratings,
  user_daily_bonus: () => to('GigsBuy'),
  user_like_profile_picture1: ownPicture,
  user_like_profile_picture2: ownPicture,
  user_like_profile_picture3: ownPicture,
};

/** null: there is nothing more to see than the notification itself. */
export function destinationOf(notification: DataNotification): Destination | null {
  const { type, isContent, id_poll } = notification;
  const route = fixed[type] ?? (isContent ? undefined : usual[type]);
  if (route) return route(notification);
  return isContent ? toContent(notification, id_poll) : null;
}
