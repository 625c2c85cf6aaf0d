import { useEffect } from 'react';
import { openAd } from '../../platform/ads';
import { allowAds } from '../../shared/ads/allowAds';
import { postForm } from '../../shared/net/requests';

/** One ad over the whole screen, if the member allows ads at all. */
export function useOneAd(): void {
  useEffect(() => {
    let here = true;
    let release = () => {};
    void (async () => {
      const isAllowed = await allowAds();
      if (!here || !isAllowed) return;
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
