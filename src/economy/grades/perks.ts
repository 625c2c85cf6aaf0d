import type { Grade } from '../../shared/state/grades';
import type { PictureName } from '../../shared/ui/pictures/pictures';
import type { Badges } from './texts';

type Words = keyof (typeof Badges)['FR'];

/** What each grade gives: a picture, its name and what it means. */
export const perks: Record<Grade, readonly [PictureName, Words, Words][]> = {
  premium: [
    ['PremiumIcons/ghost', 'ghostMode', 'ghostModeDesc'],
    ['PremiumIcons/noAds', 'noAds', 'noAdsDesc'],
    ['PremiumIcons/user', 'profileVisit', 'profileVisitDesc'],
    ['PremiumIcons/gigs', 'moreGigs', 'moreGigsDesc'],
    ['PremiumIcons/colors', 'profileColor', 'profileColorDesc'],
    ['PremiumIcons/swipe', 'swipe1', 'swipe1Desc'],
    ['PremiumIcons/3dot', 'andMore', 'andMoreDesc'],
  ],
  detective: [
    ['premiumBadge', 'andPremiumAdvantages', 'andPremiumAdvantagesDesc'],
    ['detectiveIcons/eyeDetective', 'detectiveEye', 'detectiveEyeDesc'],
    ['detectiveIcons/voteDetective', 'analyst', 'analystDesc'],
    ['detectiveIcons/gigs', 'moreGigs', 'moreGigsDesc'],
    ['detectiveIcons/razaRero', 'loveGame', 'razaReroDesc'],
    ['detectiveIcons/swipe', 'swipe2', 'swipe2Desc'],
  ],
  vip: [
    ['vipIcons/stats', 'stats', 'statsDesc'],
    ['vipIcons/video', 'photo', 'photoDesc'],
    ['vipIcons/promote', 'forward', 'forwardDesc'],
    ['vipIcons/privateLive', 'privateLive', 'privateLiveDesc'],
    ['vipIcons/vov', 'vov', 'vovDesc'],
    ['vipIcons/outline', 'outline', 'outlineDesc'],
    ['vipIcons/like', 'likesVIP', 'likesVIPDesc'],
    ['vipIcons/exchange', 'convert', 'convertDesc'],
    ['vipIcons/colors', 'colorName', 'colorNameDesc'],
    ['vipIcons/gigs', 'moreGigs', 'moreGigsDesc'],
  ],
};
