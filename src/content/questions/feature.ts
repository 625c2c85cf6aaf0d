import type { QuestionReceived } from '../../shared/state/records';
import type { Question } from './records';
import type { StoryApp } from './StoryPicture';
import { bottomSheet, feature, screen } from '../../shared/open/feature';

export interface Asker {
  id_user: string;
  pseudo: string;
  profile_img: string;
}

declare global {
  interface Screens {
    QuestionsReceived:
      | {
          /** Opens with the sharing of the member's own link. */
          openModalShare?: boolean;
          askSomeQuestions?: boolean;
        }
      | undefined;
  }
  interface Sheets {
    modalAnswerQuestion: { question: Question };
    modalAskQuestionRandom: { onSent: () => void };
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
}

export default feature({
  screens: {
    QuestionsReceived: screen(() => import('./QuestionsReceived'), {
      flat: true,
      title: { FR: 'Mes questions', EN: 'My questions' },
    }),
  },
  sheets: {
    modalAnswerQuestion: bottomSheet(() => import('./sheets/AnswerQuestion')),
    modalAskQuestionRandom: bottomSheet(() => import('./sheets/AskAtRandom')),
    modalShareQuestion: bottomSheet(() => import('./sheets/ShareLink')),
    modalAskQuestion: bottomSheet(() => import('./sheets/AskMember')),
    modalDiscoverAnonymous: bottomSheet(() => import('./sheets/DiscoverAsker')),
  },
});
