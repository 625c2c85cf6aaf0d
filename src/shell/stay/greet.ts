import { hasAds } from '../../platform/ads';
import { settings } from '../../platform/settings';
import { randomBetween } from '../../shared/basics/chance';
import { session } from '../../shared/net/session';
import { flag, number, numberOr, record } from '../../shared/net/shapes';
import type { SheetName } from '../../shared/open/names';
import { navigationRef } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { hasGrade } from '../../shared/state/grades';
import type { StoreState } from '../../shared/state/store';
import { dispatch } from '../../shared/state/store';
import { fromStart, newsOf } from '../../shared/state/told';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import { Poll } from './texts';

const Told = newsOf({ notifsAdmin: number, userReviewApp: flag });

/** What the first news of a stay lead to, besides what all news do. `known`: how things stood before them. */
export function greet(known: StoreState, told: unknown): void {
  if (known.homeReducers.newUser) {
    dispatch({ type: 'SET_NEW_USER', value: false });
    return;
  }
  // A push or a call has led them somewhere: there they stay.
  if (navigationRef.canGoBack()) return;
  const { notifsAdmin, userReviewApp } = Told(told)!;
  const { userStatus } = known.profileUpdate;
  const exempt = settings.adminAutoOpenExemptUsers.includes(session.idUserSession);
  if (notifsAdmin && userStatus > 0 && !exempt) {
    showToast(`${notifsAdmin} ${textsNow(Poll).reportsWaiting}`);
    navigationRef.navigate('AdminMenu');
    return;
  }
  const sheet = sheetOfTheDay(known, userReviewApp === false);
  if (sheet) openSheet(sheet);
}

/** 0 while they are still to be seen. */
const sheets = fromStart(
  record({
    popupQuestionShare: number,
    popupInfoRefer: numberOr(1),
    popupInfoAdsGigs: numberOr(1),
  }),
);

/** Now and then something worth knowing, one at most. */
function sheetOfTheDay(known: StoreState, mayReview: boolean) {
  const { popupQuestionShare, popupInfoRefer, popupInfoAdsGigs } = sheets.get();
  const chances: [SheetName, boolean, number, number][] = [
    ['modalReview', mayReview, 0, 12],
    ['modalShowPremium', !hasGrade(known), 1, 20],
    ['modalShowQuestionShare', popupQuestionShare === 0, 1, 15],
    ['modalReferInfos', popupInfoRefer === 0, 1, 10],
    ['modalShowAdsGigs', popupInfoAdsGigs === 0 && hasAds('rewarded'), 1, 20],
  ];
  return chances.find(([, wanted, from, to]) => wanted && randomBetween(from, to) === 1)?.[0];
}
