import { feature, screen } from '../../shared/open/feature';
import type { StatisticName } from './statistics';

declare global {
  interface Screens {
    PremiumProfileVisit: undefined;
    Analytics: { typeAnalytics: StatisticName };
  }
}

export default feature({
  screens: {
    PremiumProfileVisit: screen(() => import('./PremiumProfileVisit'), {
      flat: true,
      title: { FR: 'Mes statistiques', EN: 'My statistics' },
    }),
    Analytics: screen(() => import('./Analytics'), { flat: true, title: '', tint: 'white' }),
  },
});
