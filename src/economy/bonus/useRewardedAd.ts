import { useEffect, useRef, useState } from 'react';
import { openAd } from '../../platform/ads';
import type { FullScreenAd } from '../../platform/ads.types';
import { randomId } from '../../platform/random';
import { readText, removeTexts, writeTexts } from '../../platform/storage';
import { allowAds } from '../../shared/ads/allowAds';
import { isGivenUp } from '../../shared/ask/deal';
import { trade } from '../../shared/ask/trade';
import { useRequest } from '../../shared/ask/useRequest';
import { duringStay } from '../../shared/net/session';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { GigsBuy } from './texts';

const path = '/app/economy/gigsActions.php';

/** What one ad brings, in Doro. */
export const adReward = 10;

/** Kept while an ad has been watched whose Doro haven't come, with their key: the next touch only asks for them. */
const owed = 'unsent ad';

/** An ad that is rewarded once it has been watched: `[watch, busy]`. */
export function useRewardedAd(): [watch: () => void, busy: boolean] {
  const texts = useTexts(GigsBuy);
  const navigation = useNavigation();
  const ad = useRef<FullScreenAd | null>(null);
  const [isComing, setComing] = useState(false);
  const [confirm, isConfirming] = useRequest((key: string) =>
    trade({
      path,
      fields: { action: 'seeAdsConfirm' },
      unread: true,
      gain: adReward,
      key,
      onDone() {
        void removeTexts(owed);
        openSheet('modalGigsWon', { gigsNB: adReward });
      },
      onRefused: () => void removeTexts(owed),
    }),
  );
  const [check, isChecking] = useRequest(() => ({ path, fields: { action: 'checkAds' } }));

  async function watch() {
    const key = await duringStay(readText(owed));
    if (key) return claim(key);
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
        void claim(randomId());
      },
      onClosed: () => setComing(false),
      onFailed: fail,
    });
  }

  async function claim(key: string) {
    void writeTexts({ [owed]: key });
    const reply = await confirm(key);
    if (reply && isGivenUp(reply)) void writeTexts({ [owed]: randomId() });
  }

  function fail() {
    setComing(false);
    showToast(texts.adFailed);
  }

  useEffect(() => () => ad.current?.release(), []);
  const busy = isChecking || isComing || isConfirming;
  return [() => void (!busy && watch()), busy];
}
