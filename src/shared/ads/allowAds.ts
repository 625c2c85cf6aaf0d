import { askAdConsent, startAds } from '../../platform/ads';
import { adRatings, adRules } from './adRatings';

/** None is fetched before the member has been asked, nor one that isn't fit for them. */
export async function allowAds(): Promise<boolean> {
  const { canRequestAds } = await askAdConsent();
  if (canRequestAds) await startAds(adRatings[adRules.get().typeAD]);
  return canRequestAds;
}
