import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { BadgeInfo } from '../../shared/state/records';

declare global {
  interface Screens {
    UserBadges: undefined;
    UserHats: undefined;
  }
  interface Sheets {
    modalBadgeBuy: { kind: 'badge'; ware: BadgeInfo; onWorn: () => void };
    modalHatBuy: { kind: 'hat'; ware: BadgeInfo; onWorn: () => void };
  }
}

export default feature({
  screens: {
    UserBadges: screen(() => import('./UserBadges'), {
      flat: true,
      title: { FR: 'Mes badges', EN: 'My badges' },
    }),
    UserHats: screen(() => import('./UserHats'), {
      flat: true,
      title: { FR: 'Mes chapeaux', EN: 'My hats' },
    }),
  },
  sheets: {
    modalBadgeBuy: bottomSheet(() => import('./WareSheet')),
    modalHatBuy: bottomSheet(() => import('./WareSheet')),
  },
});
