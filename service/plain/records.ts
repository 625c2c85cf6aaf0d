const member =
  'id_user anonymous pseudo nom name_color profile_img profile_outline_color badge hat isMiss isMister vip detective premium userYear isNew';

export const comment = `id ${member} idContent typeContent isBanned date pinned answer comment identified audio soundbox_id gif file liked likesTypes nbLikes reposted nbRepost nbAnswers edited focused`;

export const answer = `id ${member} date isBanned answer comment identified audio soundbox_id gif file liked likesTypes nbLikes type idComment edited nbAnswers`;

/** What each kind of content has besides. */
const kinds = [
  'questions answer1 answer2 answer3 answer4 answer5 answer6 answer1vote answer2vote answer3vote answer4vote answer5vote answer6vote voted limitPoll file',
  'question photos_nb photo1 photo2 photo3 photo4 nbVotesPhoto1 nbVotesPhoto2 nbVotesPhoto3 nbVotesPhoto4',
  'subject emoji_single userReact numberLiked numberUnliked percentLiked percentUnliked percent gif',
  'id_else_user pseudoElseUser profileImgElseUser message asked answered participationStatus reportWanted',
  'idUserRepost nameUserRepost date id_content type_content id_comment id_user_comment comment',
  'trickID trickName trickDesc trickBtn icon title description nbParticipants hashtags',
  'dataUsers(id pseudo profile_img typeMSG isFollowing)',
].join(' ');

const card = `0 id index typeContent ${member} userStatus datepoll pinned pinnedUser trend trends thread threadNb interest isSuggestComment descContentHeader promoted color isTopPoll private isNotifDisabled isReposted isFavorite nbVotes totalReact nbComments nbRepost views id_user_repost pseudoUserRepost profileImgUserRepost premium_user_repost msg date_repost idRepost comments(${comment}) audio identified ad goPage goPageParams nbAnswers showAds isUserAnswered participation_status thread_parent_id profile_img_discovered id_user_discovered pseudo_discovered ${kinds}`;

export const content = `${card} contentsThread(${card}) dataContentParentThread(${card})`;
