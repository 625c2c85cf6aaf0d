import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';
import type { Liker, Person } from './records';

declare global {
  interface Screens {
    /** `goToUser`: the match to show at once. */
    RazareroHome: { goToUser?: string | number } | undefined;
    RazareroSettings: undefined;
    RazareroSwipe: undefined;
    /** `deleteRazaRero`: a match that has just been made, over the screen that found it. */
    RazareroProfile: { userInfos: Person; title: string; deleteRazaRero?: 1 };
  }
  interface Sheets {
    modalErrorRazaRero: { errorCantLaunch: string };
    modalDicoverRazaRero: {
      userSelected: Liker;
      onDiscovered: (user: Liker) => void;
      /** They may be known by now, though no answer came. */
      onFailed: () => void;
    };
  }
}

export default feature({
  screens: {
    RazareroHome: screen(() => import('./RazareroHome'), { header: false }),
    RazareroSettings: screen(() => import('./RazareroSettings'), {
      flat: true,
      title: { FR: 'Paramètres', EN: 'Settings' },
    }),
    RazareroSwipe: screen(() => import('./RazareroSwipe'), { header: false }),
    RazareroProfile: screen(() => import('./RazareroProfile'), { header: false, still: true }),
  },
  sheets: {
    modalErrorRazaRero: dialog(() => import('./sheets/CantStart')),
    modalDicoverRazaRero: bottomSheet(() => import('./sheets/Discover')),
  },
});
