import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';
import type { BadgeInfo } from '../../shared/state/records';

declare global {
  interface Screens {
    /** `goToEmojiPacks` shows these first; `launchBet` 1 goes on to the bid, `goToBuy` 1 to the bonus. */
    Doro: { goToEmojiPacks?: boolean; launchBet?: number; goToBuy?: number } | undefined;
  }
  interface Sheets {
    modalShopColors: { id: string; value: string; price: number };
    /** `ofAnyDay`: chosen among all that there are, as only V.I.P members may. */
    modalShopOutlineColor: {
      id: number;
      rarity: number;
      ofAnyDay?: boolean;
      onBought?: () => void;
    };
    modalShopBadge: { kind: 'badge'; ware: BadgeInfo };
    modalShopHat: { kind: 'hat'; ware: BadgeInfo };
    modalShopBuyEmojis: { pack: number; onBought: () => void };
    modalWelcomeGigs: undefined;
  }
}

export default feature({
  screens: {
    Doro: screen(() => import('./Doro'), {
      clear: true,
      tint: 'white',
      title: { FR: 'Boutique & Doro', EN: 'Shop & Doro' },
    }),
  },
  sheets: {
    modalShopColors: bottomSheet(() => import('./sheets/BuyColor')),
    modalShopOutlineColor: bottomSheet(() => import('./sheets/BuyOutline')),
    modalShopBadge: bottomSheet(() => import('./sheets/BuyWearable')),
    modalShopHat: bottomSheet(() => import('./sheets/BuyWearable')),
    modalShopBuyEmojis: bottomSheet(() => import('./sheets/BuyEmojis')),
    modalWelcomeGigs: dialog(() => import('./sheets/Welcome')),
  },
});
