import { useEffect } from 'react';
import { askAdConsent, openAd, startAds } from '../../platform/ads';
import { adRatings } from '../../shared/ads/adRatings';
import { postForm } from '../../shared/net/requests';
import { getState } from '../../shared/state/store';

/** One ad over the whole screen, if the member allows ads at all. */
export function useOneAd(): void {
  useEffect(() => {
    let here = true;
    let release = () => {};
    void (async () => {
      const { canRequestAds } = await askAdConsent();
      if (!here || !canRequestAds) return;
      await startAds(adRatings[getState().mainReducer.typeAD]);
      if (!here) return;
      const ad = openAd('interstitial', {
        onLoaded: () => ad.show(),
        onClicked: () => void postForm({ path: '/app/users/userClickAd.php' }),
      });
      release = ad.release;
    })();
    return () => {
      here = false;
      release();
    };
  }, []);
}
