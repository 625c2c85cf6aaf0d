import { content } from './records';
import type { Words } from './words';
import { nothing, plain } from './words';

const review =
  'id id_user anonymous profile_img nom name_color pseudo date note comment edited isHistory';
const counted = 'id id_user_visit profile_img pseudo count';
const visitor = 'id id_user_visit profileImg pseudo nbr_doublon place seen visitedTime';
const trace = 'id id_user_visit profile_img nom pseudo date seen';
const song = 'id artist title album preview_url';

export const replies: Words = {
  '/app/users/profileReviewShow.php?action=showReviews': `statusCode error userInfos(pseudo profile_img nbReview avgReview isAlreadyNoted) dataReviews(${review})`,
  '/app/users/profileReviewShow.php?action=showReviewHistory': `statusCode error dataReviews(${review})`,
  '/app/users/profileReviewActions.php?action=note':
    'statusCode error lastInsertID nbReview avgReview userProfileImg nameUser',
  '/app/users/profileReviewActions.php?action=noteModify':
    'statusCode error lastInsertID avgReview',
  '/app/users/profileReviewActions.php?idReviewToDelete': nothing,
  '/app/contents/contentReport.php': nothing,
  '/app/users/userReportShow.php':
    'statusCode error dataReports(id profile_img pseudo reason date)',
  '/app/auth/disconnect.php': nothing,
  '/app/auth/deleteAccount.php': plain,
  '/app/users/userInfos.php':
    'userNotifPollVote userNotifContentLike userNotifAnswerQuestion userNotifLikeornotReact userNotifComments userNotifPrivateMsg userNotifContentCreate userNotifUserFollow livesStart vuzidirizo isUserWantAnonymQuestion isUserWantExternalQuestion numberFindDisabled suggestShowed showCity showAge showFollows mentionPrivacy accessActivity userPrivate userEmail userPhone(space string) usersBlocked(id_blocked idElseUser pseudoElseUser nameElseUser profileImgElseUser isBlocked date) usersHidden(idUser pseudoUser nameUser profileImg date)',
  '/app/users/userInfos.php?getInfosMenu':
    'statusCode dataUsers gotDailyBonus favUsers(id profile_img lastOnline)',
  '/app/economy/premiumLoad.php': `statusCode error canSee dataUsers(${counted})`,
  '/app/economy/premiumLoad.php?loadProfileVisits': `statusCode error canSee dataRecentsUsers(${visitor}) dataWeekUsers(${visitor}) dataTopUsers(${visitor})`,
  '/app/economy/premiumLoad.php?loadUnfollows':
    'statusCode error canSee dataUnfollows(id id_user profile_img nom pseudo date seen)',
  '/app/economy/premiumLoad.php?loadBlocked': `statusCode error canSee dataBlocked(${trace})`,
  '/app/economy/premiumLoad.php?loadScreenshots': `statusCode error canSee dataScreenshots(${trace})`,
  '/app/economy/premiumLoad.php?loadFavorites': `statusCode error canSee dataFavorites(${trace})`,
  '/app/economy/premiumLoad.php?loadVov':
    'statusCode error canSee dataVov(id id_user_visit profile_img nom pseudo date)',
  '/app/economy/premiumLoad.php?loadVovSended':
    'statusCode error canSee dataVov(id id_user_visit profile_img nom pseudo date)',
  '/app/economy/premiumLoad.php?loadNotFollow':
    'statusCode error canSee dataNotFollow(id profile_img nom pseudo isFollowing)',
  '/app/economy/premiumLoad.php?loadNotFollower':
    'statusCode error canSee dataNotFollower(id profile_img nom pseudo isFollowing)',
  '/app/economy/premiumLoad.php?loadTopContents': `statusCode error canSee dataContents(${content})`,
  '/app/users/userBanContest.php?action=loadPage':
    'statusContest contestReason contestAdminMsg dataReports(id profile_img pseudo reason date)',
  '/app/users/userBanContest.php?action=contestSend': plain,
  '/app/users/usersBanChat.php?type=showMain':
    'reason dataMessages(id id_user pseudo profile_img message date)',
  '/app/users/usersBanChat.php?type=sendMessage': 'statusCode error tempID IDContentCreated',
  '/app/users/profileVerificationActions.php': plain,
  '/app/users/profileVerificationActions.php?action=checkVerificationStatus':
    'statusCode error statusPage errorMessage',
  '/app/users/userParams.php?type=multiple':
    'statusCode errors returnedValueName returnedValueBio returnedValueCity returnedValueGender returnedValueBirthdate returnedValueBirthdateAge returnedValueInstagram returnedValueSnapchat returnedValueProfileImg returnedValueProfileImg2 returnedValueProfileImg3 returnedValueBioAudio returnedValueOutlineColor returnedValueNameColor returnedValueProfileCover',
  '/app/retrieve_various_infos.php?getNameColors': 'nameColors(id color) userNameColors(id_color)',
  '/app/utils/searchShow.php?deleteSearchHistory': nothing,
  '/app/auth/registerCheck.php?action=checkVpn': 'statusCode',
  '/app/users/userParams.php?type=setPassword': 'statusCode error token',
  '/app/economy/gigsShow.php?getDailyShop':
    'statusCode dataShopDay( badge(icon) hat(icon) outlineColor(id) contentColors(val))',
  '/app/users/userParams.php?type=setNotifications': nothing,
  '/app/users/userParams.php?type=setPreference': nothing,
  '/app/users/userParams.php?type=setMentionsPrivacy': nothing,
  '/app/users/userParams.php?type=setActivityPrivacy': nothing,
  '/app/users/userParams.php?type=privateAccount': plain,
  '/app/users/userParams.php?type=deleteInterests': nothing,
  '/app/users/userParams.php?type=email': 'statusCode error returnedValue',
  '/app/users/userParams.php?type=phone': 'statusCode error returnedValue returnedValueString',
  '/app/users/userParams.php?type=phoneDelete':
    'statusCode error returnedValue returnedValueString',
  '/app/contents/contentDelete.php?type=allContents': 'statusCode',
  '/app/utils/searchShow.php?searchMusic': `searchedText datasMusic(${song})`,
  '/app/users/userParams.php?type=song': 'statusCode',
  '/app/users/userParams.php?type=musicDelete': nothing,
  '/app/auth/registerCheck.php?action=checkVpn&checkVPNAdmin': 'statusCode',
  '/app/economy/gradeLoad.php?loadMainInfos':
    'statusCode error unfollow blocked favorites screenshots noFollow1 noFollow2 nbVov nbVovSended gigsWon gigsLost userContents(id id_user_visit profileImg)',
};

export const events: Words = {};
