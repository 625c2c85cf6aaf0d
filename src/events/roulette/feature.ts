import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Roulette: undefined;
  }
  interface Sheets {
    modalRulesRoulette: undefined;
    /** How many Doro the member brings to the table. */
    modalParticipateRoulette: { onSeated: () => void };
  }
}

export default feature({
  screens: { Roulette: screen(() => import('./Roulette'), { header: false, swipe: false }) },
  sheets: {
    modalRulesRoulette: dialog(() => import('./HowToPlay')),
    modalParticipateRoulette: bottomSheet(() => import('./Participate')),
  },
});
