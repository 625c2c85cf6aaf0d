import { unstable_createElement as createElement } from 'react-native-web';
import type {
  AdChoices,
  AdConsent,
  AdListeners,
  AdRating,
  BannerAdProps,
  FullScreenAd,
} from './ads.types';
import { record, records, say } from './standIn';

/** Whether this build can show any, or those of one kind. */
export const hasAds = (_kind?: 'interstitial' | 'rewarded') => true;

let allowed = true;
let asking = false;

export async function readAdChoices(): Promise<AdChoices> {
  return { getGdprApplies: true, getUserChoices: { selectBasicAds: allowed } };
}

/** Asks the member about ads where the law wants it and they haven't answered yet. */
export async function askAdConsent(): Promise<AdConsent> {
  if (asking) {
    asking = false;
    const { ask } = await import('./standInDialog');
    const yes = say('Autoriser', 'Allow');
    const title = say('Publicités', 'Ads');
    const { answer } = await ask({ title, answers: [yes, say('Refuser', 'Refuse')] });
    allowed = answer === yes;
  }
  return { canRequestAds: allowed };
}

/** Forgets the answer, so that the next question is asked anew. */
export async function resetAdConsent(): Promise<void> {
  asking = true;
}

/** Makes ready for ads of this rating at most; nothing is shown before. */
export async function startAds(rating?: AdRating): Promise<void> {
  record('ads', { rating });
}

/** Loads an ad that fills the screen; it shows when told to, once `onLoaded` has said so. */
export function openAd(kind: 'interstitial' | 'rewarded', listeners: AdListeners): FullScreenAd {
  record('ads', kind);
  const loading = setTimeout(() => {
    // A test can say why there is no ad.
    const { adFailure } = records();
    if (adFailure) listeners.onFailed?.(JSON.stringify({ message: adFailure }));
    else listeners.onLoaded?.();
  }, 100);
  return {
    show: () => void play(kind, listeners),
    release: () => clearTimeout(loading),
  };
}

async function play(kind: string, listeners: AdListeners): Promise<void> {
  const { ask } = await import('./standInDialog');
  const visit = say('Découvrir', 'Discover');
  const watch = say('Regarder jusqu’au bout', 'Watch to the end');
  const answers = [kind === 'rewarded' ? watch : visit, say('Fermer', 'Close')];
  const { answer } = await ask({ title: say('Publicité', 'Advertisement'), answers });
  if (answer === visit) listeners.onClicked?.();
  if (answer === watch) listeners.onReward?.();
  listeners.onClosed?.();
}

/** Above the tabs or on a content's page; says when there is none to show. */
export function BannerAd({ place, awaits }: BannerAdProps) {
  const children = awaits ? '' : say('Publicité', 'Advertisement');
  return createElement('div', { children, testID: `banner-${place}`, style: banner });
}

const banner = {
  fontFamily: 'SignikaNegative-Regular',
  height: 50,
  lineHeight: 50,
  textAlign: 'center',
  color: 'rgb(104,98,112)',
  backgroundColor: 'rgba(127,127,127,.12)',
};
