import { dialog, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Referral: undefined;
  }
  interface Sheets {
    /** `onTaken`: the reward is the member's; `onOutdated`: it may be already, from another device. */
    modalGiftReferral: { idRefer: string; onTaken: () => void; onOutdated: () => void };
    /** `_share`: by what its opener shares the code. */
    modalShareRedeemCode: { referralCode: string; _share: () => void };
  }
}

export default feature({
  screens: {
    Referral: screen(() => import('./Referral'), {
      clear: true,
      tint: 'white',
      title: { FR: 'Parrainage', EN: 'Referral' },
    }),
  },
  sheets: {
    modalGiftReferral: dialog(() => import('./sheets/Gift')),
    modalShareRedeemCode: dialog(() => import('./sheets/ShareCode')),
  },
});
