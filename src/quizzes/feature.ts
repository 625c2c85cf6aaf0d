import { bottomSheet, dialog, feature, screen } from '../shared/open/feature';
import type { KindKey } from './kinds';
import type { QuizzesFound } from './records';

interface Friend {
  id: string;
  pseudo: string;
  profile_img: string;
}

/** Others may lead straight into a party. */
interface Arrival {
  /** A party of friends, as their lobby has it. */
  dataParty?: object;
  /** Looks for strangers at once, where there is no party yet. */
  launchInstantly?: boolean;
}

declare global {
  interface Screens {
    /** A touch invites the friend to play what is chosen. */
    QuizzCommunity: { selectToPlayWithFriend?: Friend; selectToPlayInLive?: boolean } | undefined;
    BlindTestCommunity: { selectToPlayWithFriend?: Friend } | undefined;
    QuizzCommunityShow: Arrival & { quizzID: string };
    BlindTestCommunityShow: Arrival & { blindtestID: string };
    /** Without an id a new one is made. */
    QuizzCommunityCreate: { quizzID?: string } | undefined;
    BlindTestCommunityCreate: { blindtestID?: string } | undefined;
  }
  interface Sheets {
    modalFilterQuiz: { kind: KindKey; showsPlayed: boolean; onChange: () => void };
    modalSearchQuizz: { kind: KindKey; onFound: (found: QuizzesFound) => void };
    modalCodeQuizz: { kind: KindKey };
    modalWelcomeQuizzShow: { kind: KindKey };
    modalWelcomeQuizz: { kind: KindKey };
    modalQuizzGoodAnswer: {
      title: string;
      text?: string;
      answers: readonly string[];
      /** From 1. */
      onChoose: (place: number) => void;
    };
    /** The maker's quiz app; `title` is what the member likes. */
    modalAdsZephlor: { title: string };
    modalQuizzDelete: { kind: KindKey; id: string; onDeleted: () => void };
  }
}

const page = { header: false, again: true } as const;

/** Quizzes and blind tests that members make: found, played and ranked. */
export default feature({
  screens: {
    QuizzCommunity: screen(() => import('./list/QuizzCommunity'), {
      flat: true,
      title: { FR: 'Quizz', EN: 'Quizzes' },
      tint: 'white',
      ground: 'rgb(168,24,92)',
    }),
    BlindTestCommunity: screen(() => import('./list/BlindTestCommunity'), {
      flat: true,
      title: 'Blind Test',
      tint: 'white',
      ground: 'rgb(28,72,176)',
    }),
    QuizzCommunityShow: screen(() => import('./page/QuizzCommunityShow'), page),
    BlindTestCommunityShow: screen(() => import('./page/BlindTestCommunityShow'), page),
    QuizzCommunityCreate: screen(() => import('./edit/QuizzCommunityCreate'), page),
    BlindTestCommunityCreate: screen(() => import('./edit/BlindTestCommunityCreate'), page),
  },
  sheets: {
    modalFilterQuiz: bottomSheet(() => import('./sheets/Filter')),
    modalSearchQuizz: bottomSheet(() => import('./sheets/Search')),
    modalCodeQuizz: bottomSheet(() => import('./sheets/Code')),
    modalWelcomeQuizzShow: bottomSheet(() => import('./sheets/Welcome')),
    modalWelcomeQuizz: bottomSheet(() => import('./sheets/EditorWelcome')),
    modalQuizzGoodAnswer: bottomSheet(() => import('./sheets/GoodAnswer')),
    modalAdsZephlor: dialog(() => import('./sheets/QuizApp')),
    modalQuizzDelete: dialog(() => import('./sheets/Delete')),
  },
});
