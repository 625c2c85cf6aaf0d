import { useEffect, useRef, useState } from 'react';
import { openAd } from '../../platform/ads';
import type { FullScreenAd } from '../../platform/ads.types';
import { allowAds } from '../../shared/ads/allowAds';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { currentStay } from '../../shared/net/session';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { GigsBuy } from './texts';

const path = '/app/economy/gigsActions.php';

/** What one ad brings, in Doro. */
export const adReward = 10;

/** In this stay an ad has been watched whose Doro haven't come: the next touch only asks for them. */
let owedIn: number | null = null;

/** An ad that is rewarded once it has been watched: `[watch, busy]`. */
export function useRewardedAd(): [watch: () => void, busy: boolean] {
  const texts = useTexts(GigsBuy);
  const navigation = useNavigation();
  const ad = useRef<FullScreenAd | null>(null);
  const [isComing, setComing] = useState(false);
  const [confirm, isConfirming] = useRequest(() =>
    trade({
      path,
      fields: { action: 'seeAdsConfirm' },
      unread: true,
      gain: adReward,
      onDone() {
        owedIn = null;
        openSheet('modalGigsWon', { gigsNB: adReward });
      },
      onRefused() {
        owedIn = null;
      },
    }),
  );
  const [check, isChecking] = useRequest(() => ({ path, fields: { action: 'checkAds' } }));

  async function watch() {
    if (owedIn === currentStay()) return void confirm();
    const reply = await check();
    if (reply?.outcome !== 'done') return;
    setComing(true);
    const isAllowed = await allowAds();
    // Nobody waits for it any more: it would lie over another screen.
    if (!navigation.isFocused()) return setComing(false);
    if (!isAllowed) return fail();
    ad.current?.release();
    ad.current = openAd('rewarded', {
      onLoaded() {
        setComing(false);
        if (navigation.isFocused()) ad.current?.show();
      },
      onReward() {
        owedIn = currentStay();
        void confirm();
      },
      onClosed: () => setComing(false),
      onFailed: fail,
    });
  }

  function fail() {
    setComing(false);
    showToast(texts.adFailed);
  }

  useEffect(() => () => ad.current?.release(), []);
  const busy = isChecking || isComing || isConfirming;
  return [() => void (!busy && watch()), busy];
}
