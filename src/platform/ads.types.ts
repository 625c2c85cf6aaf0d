/** What the member agreed to, as the service keeps it. */
export interface AdChoices {
  /** The law asks for consent where they live. */
  getGdprApplies?: boolean;
  getPurposeConsents?: string;
  getUserChoices?: { selectBasicAds?: boolean };
}

export interface AdConsent {
  canRequestAds: boolean;
}

/** The most that an ad may show, from G (anybody) to MA (adults). */
export type AdRating = 'G' | 'PG' | 'T' | 'MA';

export interface AdListeners {
  onLoaded?: () => void;
  /** It is off the screen again. */
  onClosed?: () => void;
  onClicked?: () => void;
  /** A rewarded ad was watched to its end. */
  onReward?: () => void;
  /** The failure as JSON text. */
  onFailed?: (error: string) => void;
}

export interface FullScreenAd {
  show(): void;
  release(): void;
}

export interface BannerAdProps {
  place: 'tabBar' | 'content';
  /** Nobody knows yet whether it may stand there: none is asked for. */
  awaits?: boolean;
  onFailed: () => void;
}
