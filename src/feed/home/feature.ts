import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Home: undefined;
  }
  interface Sheets {
    modalLangageChoose: { onChoose: (choice: 'EN' | 'all') => void };
    modalReview: undefined;
    modalShowQuestionShare: undefined;
    modalReferInfos: undefined;
    modalPatchNotes: { patchNotes: string };
  }
}

export default feature({
  screens: { Home: screen(() => import('./Home')) },
  behind: [() => import('./News')],
  sheets: {
    modalLangageChoose: bottomSheet(() => import('./sheets/ChooseLanguage')),
    modalReview: dialog(() => import('./sheets/Review')),
    modalShowQuestionShare: dialog(() => import('./sheets/ShareQuestions')),
    modalReferInfos: dialog(() => import('./sheets/Refer'), { popupNumber: 37 }),
    modalPatchNotes: bottomSheet(() => import('./sheets/PatchNotes')),
  },
});
