import { appStatus } from '../../shared/state/appStatus';
import type { Language } from '../../shared/words/texts';
import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';

/** The screens that need no account. */
export interface VisitorScreens extends Record<string, object | undefined> {
  HomeUnlogged: undefined;
  Register: undefined;
  /** What was typed as a username so far; `sentTo`: where a code for it has been mailed already. */
  Forgot: { pseudo: string; sentTo?: string };
}

declare global {
  interface Screens {
    Tuto: undefined;
  }
  interface Sheets {
    modalLangageChooseRegister: { language: Language; onChoose: (language: Language) => void };
    /** A provider vouches for the visitor, who only chooses a username. */
    modalPseudoRegister: { pseudo: string; onJoin: (pseudo: string) => void };
    modalAddReferRegister: { onCheck: (code: string) => void };
  }
}

export default feature({
  screens: {
    Tuto: screen(() => import('./Tuto'), { flat: true, title: { FR: 'Aide', EN: 'Help' } }),
  },
  gates: {
    [appStatus.visitor]: () => import('./VisitorStack'),
    [appStatus.newMember]: () => import('./UserNew'),
  },
  sheets: {
    modalLangageChooseRegister: bottomSheet(() => import('./sheets/ChooseLanguage')),
    modalPseudoRegister: dialog(() => import('./sheets/ChooseUsername')),
    modalAddReferRegister: bottomSheet(() => import('./sheets/AddReferral')),
  },
});
