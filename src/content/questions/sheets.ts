import { bottomSheet } from '../../app/sheets/sheet';
import type { QuestionReceived } from '../../app/store/records';
import type { Question } from './records';
import type { StoryApp } from './StoryPicture';
import type { QuestionChanges } from './useOpenQuestion';

export interface QuestionsSheets {
  modalAnswerQuestion: { question: Question } & QuestionChanges;
  modalAskQuestionRandom: undefined;
  modalShareQuestion: { onShare: (app: StoryApp) => void };
  modalAskQuestion: {
    user: {
      id: string;
      pseudo: string;
      profileImg: string;
      isUserWantReceivedAnonymQuestion: boolean;
    };
    /** Of their profile; without one the theme's own. */
    profileColor?: string;
  };
  /** Who hides behind an anonymous question; the service may refuse to tell. */
  modalDiscoverAnonymous: {
    question: Pick<QuestionReceived, 'id' | 'question' | 'id_else_user'>;
    onRevealed: (asker: Asker) => void;
    onRefused: () => void;
  };
}

export interface Asker {
  id_user: string;
  pseudo: string;
  profile_img: string;
}

export const questionsSheets = {
  modalAnswerQuestion: bottomSheet(() => import('./sheets/AnswerQuestion')),
  modalAskQuestionRandom: bottomSheet(() => import('./sheets/AskAtRandom')),
  modalShareQuestion: bottomSheet(() => import('./sheets/ShareLink')),
  modalAskQuestion: bottomSheet(() => import('./sheets/AskMember')),
  modalDiscoverAnonymous: bottomSheet(() => import('./sheets/DiscoverAsker')),
};
