import { bottomSheet, dialog } from '../../app/sheets/sheet';
import type { Language } from '../../app/ui/texts';

/** The sheets of this folder, and what they are opened with. */
export interface VisitorSheets {
  modalLangageChooseRegister: { language: Language; onChoose: (language: Language) => void };
  /** A provider vouches for the visitor, who only chooses a username. */
  modalPseudoRegister: { pseudo: string; onJoin: (pseudo: string) => void };
  modalAddReferRegister: { onCheck: (code: string) => void };
}

export const visitorSheets = {
  modalLangageChooseRegister: bottomSheet(() => import('./sheets/ChooseLanguage')),
  modalPseudoRegister: dialog(() => import('./sheets/ChooseUsername')),
  modalAddReferRegister: bottomSheet(() => import('./sheets/AddReferral')),
};
