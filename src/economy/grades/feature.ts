import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';
import type { Grade } from '../../shared/state/grades';

declare global {
  interface Screens {
    /** `goTo`: whose page it opens on; without one that of Premium. */
    Badges: { goTo?: Grade } | undefined;
    /** `open`: "profileColor" goes on to the colours of profiles. */
    BadgesAdherant: { open?: 'profileColor' } | undefined;
  }
  interface Sheets {
    /** `until`: when the member's Premium ends as it stands, in the service's words. */
    modalConfirmPremiumGigs: { until: string };
    /** The grade that the member has just got. */
    modalApprovedBadge: { optionBought: Grade };
    /** While the grade's badge is hidden, no colour can be chosen. */
    modalProfileColors: { isBadgeVisible: boolean };
    /** The name colour that came with V.I.P. */
    modalVIPColors: { colorWonVIP: string };
    /** `antiAds`: something keeps ads away, which holds the member for a moment. */
    modalShowPremium: { antiAds?: boolean } | undefined;
  }
}

export default feature({
  screens: {
    Badges: screen(() => import('./Badges'), { flat: true, title: 'Grades' }),
    BadgesAdherant: screen(() => import('./BadgesAdherant'), {
      clear: true,
      tint: 'white',
      title: '',
    }),
  },
  sheets: {
    modalConfirmPremiumGigs: dialog(() => import('./sheets/PremiumWeek')),
    modalApprovedBadge: dialog(() => import('./sheets/Approved')),
    modalProfileColors: bottomSheet(() => import('./sheets/ProfileColors')),
    modalVIPColors: dialog(() => import('./sheets/WonColor')),
    modalShowPremium: dialog(() => import('./sheets/ShowPremium')),
  },
});
