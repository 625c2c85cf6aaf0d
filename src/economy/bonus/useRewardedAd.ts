import { useEffect, useRef, useState } from 'react';
import { openAd, startAds } from '../../platform/ads';
import type { FullScreenAd } from '../../platform/ads.types';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { openSheet } from '../../shared/open/openSheet';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { GigsBuy } from './texts';

const path = '/app/economy/gigsActions.php';

/** What one ad brings, in Doro. */
export const adReward = 10;

/** An ad that is rewarded once it has been watched: `[watch, busy]`. */
export function useRewardedAd(): [watch: () => void, busy: boolean] {
  const texts = useTexts(GigsBuy);
  const ad = useRef<FullScreenAd | null>(null);
  const [isComing, setComing] = useState(false);
  const [confirm, isConfirming] = useRequest(() =>
    trade({
      path,
      fields: { action: 'seeAdsConfirm' },
      gain: adReward,
      onDone: () => openSheet('modalGigsWon', { gigsNB: adReward }),
    }),
  );
  const [check, isChecking] = useRequest(() => ({ path, fields: { action: 'checkAds' } }));

  async function watch() {
    const reply = await check();
    if (reply?.outcome !== 'done') return;
    setComing(true);
    await startAds('MA');
    ad.current?.release();
    ad.current = openAd('rewarded', {
      onLoaded() {
        setComing(false);
        ad.current?.show();
      },
      onReward: () => void confirm(),
      onClosed: () => setComing(false),
      onFailed() {
        setComing(false);
        showToast(texts.adFailed);
      },
    });
  }

  useEffect(() => () => ad.current?.release(), []);
  const busy = isChecking || isComing || isConfirming;
  return [() => void (!busy && watch()), busy];
}
