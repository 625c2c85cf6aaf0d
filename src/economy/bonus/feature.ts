import { dialog, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** `launchAd` starts an ad at once. */
    GigsBuy: { launchAd?: boolean } | undefined;
    GigsBet: undefined;
  }
  interface Sheets {
    modalGigsWon: { gigsNB: number; title?: string };
    modalShowAdsGigs: undefined;
  }
}

export default feature({
  screens: {
    GigsBuy: screen(() => import('./GigsBuy'), {
      flat: true,
      title: { FR: 'Mes bonus', EN: 'My bonuses' },
    }),
    GigsBet: screen(() => import('./GigsBet'), { header: false }),
  },
  sheets: {
    modalGigsWon: dialog(() => import('./sheets/GigsWon')),
    modalShowAdsGigs: dialog(() => import('./sheets/ShowAds'), { popupNumber: 39 }),
  },
});
