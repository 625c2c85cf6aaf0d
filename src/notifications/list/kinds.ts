import type { PictureName } from '../../shared/ui/pictures/pictures';
import type { Happened } from '../texts';

/** What a notification of one kind says, and how. */
export interface NotificationKind {
  /** On the face; null: none. */
  icon: PictureName | null;
  /** Without it the subject that came along is the whole sentence. */
  says?: Happened | 'offered';
  /** Nobody did it: the sentence begins with `says`. */
  impersonal?: true;
  /** Says how many others did the same. */
  counts?: true;
  /** Quotes what was liked, then says where it stands. */
  likes?: { place: Happened; quoted?: true };
  /** The subject stands within the sentence, which ends so. */
  around?: Happened;
  /** The subject never follows in quotes. */
  plain?: true;
}

const friend = 'notificationsIcons/friendBlank';
const bff = 'notificationsIcons/bffBlank';
const vote = 'notificationsIcons/voteBlank';
const comment = 'notificationsIcons/commentBlank';
const mention = 'notificationsIcons/commentBlankIdentify';
const like = 'notificationsIcons/likeBlank';
const repost = 'notificationsIcons/repostBlank';
const group = 'notificationsIcons/groupsBlank';
const star = 'notificationsIcons/fav';
const referral = 'notificationsIcons/referral';
const activity = 'notificationsIcons/activity';
const checked = 'notificationsIcons/checked';

const counts = true;
const impersonal = true;
const plain = true;

/** Every kind that the list can show, by `type`. */
export const kinds: Partial<Record<string, NotificationKind>> = {
  // People and questions
  user_follow: { icon: friend, says: 'notif1' },
  user_follow_request: { icon: friend, says: 'notif37' },
  user_follow_accept: { icon: friend, says: 'notif38' },
  ask_bff: { icon: bff, says: 'notif46' },
  modify_bff: { icon: bff, says: 'notif47' },
  accept_bff: { icon: bff, says: 'notif48' },
  askQuestion: { icon: 'notificationsIcons/questionMarkBlank', says: 'notif49' },

  // Votes
  poll_answer: { icon: vote, says: 'notif2', counts },
  poll_answer_hidden: { icon: vote, says: 'notif2', counts },
  poll_photos_answer: { icon: vote, says: 'notif21', counts },
  poll_photos_answer_hidden: { icon: vote, says: 'notif21', counts },
  poll_ended: { icon: vote, says: 'notif39' },
  poll_top_user: { icon: 'notificationsIcons/crown', says: 'notif41', impersonal },
  user_react_likeornot: { icon: 'notificationsIcons/reactBlank', says: 'notif25', counts },

  // Comments and answers
  comment_poll: { icon: comment, says: 'notif4', counts },
  comment_poll_photos: { icon: comment, says: 'notif22', counts },
  opinion_comment: { icon: comment, says: 'notif11', counts },
  comment_reply: { icon: comment, says: 'notif30', counts },
  comment_reply_all: { icon: comment, says: 'notif31', counts },
  comment_reply_poll_photos: { icon: comment, says: 'notif43', counts },
  comment_reply_other_poll_photos: { icon: comment, says: 'notif44', counts },
  opinion_reply: { icon: comment, says: 'notif19', counts },
  opinion_reply_other: { icon: comment, says: 'notif20', counts },
  user_ask_question: { icon: comment, says: 'notif40' },
  questionReceivedAnswer: { icon: comment, says: 'notif50' },
  question_received_answer: { icon: comment, says: 'notif51' },
  question_received_answer_himself: { icon: comment, says: 'notif52' },
  question_received_answer_participation: { icon: comment, says: 'notif53' },

  // Mentions
  comment_poll_identify: { icon: mention, says: 'notif5' },
  poll_identify: { icon: mention, says: 'notif8' },
  poll_photos_identify: { icon: mention, says: 'notif9' },
  opinion_identify: { icon: mention, says: 'notif10' },
  comment_poll_photos_identify: { icon: mention, says: 'notif23' },
  opinion_comment_identify: { icon: mention, says: 'notif18' },
  answer_poll_identify: { icon: mention, says: 'notif24' },
  answer_poll_photos_identify: { icon: mention, says: 'notif24' },
  answer_answer_question_identify: { icon: mention, says: 'notif24' },
  opinion_answer_identify: { icon: mention, says: 'notif24' },

  // Likes
  poll_comment_like: { icon: like, says: 'notif3', counts, likes: { place: 'notifComment' } },
  poll_photos_comment_like: {
    icon: like,
    says: 'notif3',
    counts,
    likes: { place: 'notifComment', quoted: true },
  },
  opinion_comment_like: {
    icon: like,
    says: 'notif3',
    counts,
    likes: { place: 'notifComment', quoted: true },
  },
  poll_answer_like: { icon: like, says: 'notif3', counts, likes: { place: 'notif60' } },
  poll_photos_answer_like: { icon: like, says: 'notif3', counts, likes: { place: 'notif60' } },
  opinion_answer_like: { icon: like, says: 'notif3', counts, likes: { place: 'notif60' } },

  // Reposts
  poll_repost: { icon: repost, says: 'notif34', counts },
  poll_photos_repost: { icon: repost, says: 'notif36', counts },
  comment_repost_poll: { icon: repost, says: 'notif35', counts },
  comment_repost_poll_photos: { icon: repost, says: 'notif35', counts },
  comment_repost_opinion: { icon: repost, says: 'notif35', counts },
  user_repost_likeornot: { icon: repost, says: 'notif45', counts },

  // Around the member's profile
  user_visit_profile: { icon: 'UserMenu/see', says: 'notif57' },
  user_screenshot: { icon: 'notificationsIcons/camera', says: 'notif79', counts, plain },
  user_vov: { icon: 'vov', says: 'notif54' },
  user_review_profile: { icon: star, says: 'notif32', counts },
  user_review_profile_modify: { icon: star, says: 'notif33', counts },
  user_like_profile_picture1: { icon: 'likeFullRed', says: 'notif70', counts, plain },
  user_like_profile_picture2: { icon: 'likeFullRed', says: 'notif71', counts, plain },
  user_like_profile_picture3: { icon: 'likeFullRed', says: 'notif72', counts, plain },
  user_ask_activity: { icon: activity, says: 'notif58' },
  user_accept_activity: { icon: activity, says: 'notif59' },
  story_show_user_mention: { icon: 'photoColored', says: 'notif81' },

  // Groups
  group_ask: { icon: group, says: 'notif55' },
  group_accept: { icon: group, says: 'notif56' },

  // Contests, games and rewards
  razarero_like: { icon: 'razaRero', says: 'notif26' },
  razarero_match: { icon: 'razaRero', says: 'notif27' },
  davovidir_refused: { icon: 'crownColored', says: 'notif61', impersonal },
  davovidir_accepted: { icon: 'crownColored', says: 'notif62', impersonal },
  davovidir_winner: { icon: 'crownColored', says: 'notif63', impersonal },
  davovidir_first_win: { icon: 'crownColored', says: 'notif64', impersonal },
  davovidir_finale_lost: { icon: 'crownColored', says: 'notif65', impersonal },
  davovidir_first_lost: { icon: 'crownColored', says: 'notif66', impersonal },
  vuzidirizo_first_week: { icon: null, says: 'notif77', impersonal },
  vuzidirizo_first_day: { icon: null, says: 'notif78', impersonal },
  user_like_vuzidirizo: { icon: like, says: 'notif80', counts, plain },
  veroz_first: { icon: 'notificationsIcons/veroz', says: 'notif6', impersonal },
  veroz_second: { icon: 'notificationsIcons/veroz', says: 'notif7', impersonal },
  roulette_won: { icon: 'roulette', says: 'notif68', around: 'notif69', impersonal, plain },
  user_daily_bonus: { icon: 'gigs' },
  success: { icon: 'notificationsIcons/gigs' },
  user_offer: { icon: 'gift', says: 'offered' },
  user_tovreboost: { icon: 'promoteColored', says: 'notif73', impersonal },
  premium_finished: { icon: 'premium', says: 'notif74', impersonal },
  detective_finished: { icon: 'detective', says: 'notif75', impersonal },
  vip_finished: { icon: 'vip', says: 'notif76', impersonal },

  // The account
  verification_success: { icon: checked, says: 'notif12', impersonal, plain },
  verification_refused: { icon: checked, says: 'notif16', impersonal, plain },
  verification_ask: { icon: referral },
  referral_gift: { icon: referral },
  referral_enter: { icon: referral, says: 'notif14' },
  referral_success: { icon: referral, says: 'notif15' },
};
