import { bottomSheet, dialog } from '../../app/sheets/sheet';

/** The sheets of this folder, and what they are opened with. */
export interface HomeSheets {
  modalLangageChoose: { onChoose: (choice: 'EN' | 'all') => void };
  modalReview: undefined;
  modalShowQuestionShare: undefined;
  modalReferInfos: undefined;
}

export const homeSheets = {
  modalLangageChoose: bottomSheet(() => import('./sheets/ChooseLanguage')),
  modalReview: dialog(() => import('./sheets/Review')),
  modalShowQuestionShare: dialog(() => import('./sheets/ShareQuestions')),
  modalReferInfos: dialog(() => import('./sheets/Refer'), { popupNumber: 37 }),
};
