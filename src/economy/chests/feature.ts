import { feature, screen } from '../../shared/open/feature';
import type { RewardShown } from './rewards';

declare global {
  interface Screens {
    /** `selected`: the kind of chest, by its number. */
    ChestBuy: { selected: number };
    /** What came out of a chest. */
    ModalPurchase: { chest: number; rewards: RewardShown[] };
    Success: undefined;
  }
}

export default feature({
  screens: {
    ChestBuy: screen(() => import('./ChestBuy'), {
      clear: true,
      tint: 'white',
      title: { FR: 'Coffres', EN: 'Chests' },
    }),
    ModalPurchase: screen(() => import('./ModalPurchase'), {
      header: false,
      over: true,
      still: true,
    }),
    Success: screen(() => import('./Success'), {
      clear: true,
      tint: 'white',
      title: { FR: 'Mes succès', EN: 'My achievements' },
    }),
  },
});
