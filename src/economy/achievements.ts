/** Names of all achievements, in the order in which they are shown. */
export const achievements = [
  'polls_create_media',
  'polls_sub_10',
  'polls_sub_100',
  'polls_votes_50',
  'polls_votes_100',
  'himself_votes_20',
  'all_profile_infos',
  'vocal_comment',
  'private_msg',
  'zuzozodov_participate',
  'color_buy',
  'content_repost',
  'content_pin',
  'profile_note',
  'user_vov',
  'user_ask_question',
  'user_ask_question_random',
  'user_vquizz',
  'user_favorite',
  'gif_comment',
  'content_hashtag_create',
  'group_join',
  'story_create',
  'story_vote',
  'user_refer',
  'veroz_success',
  'razarero_success',
  'tovrelive_success',
  'davovidir_success',
  'connectfour_success',
  'rockpaperscissors_success',
  'uno_success',
  'tictactoe_success',
] as const;

export type Achievement = (typeof achievements)[number];

/** Those among the names that the service sends. */
export const achieved = (names: readonly string[]): Achievement[] =>
  achievements.filter((name) => names.includes(name));
