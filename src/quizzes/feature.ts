import { bottomSheet, dialog, feature, screen } from '../shared/open/feature';
import type { KindKey } from './kinds';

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
  }
  interface Sheets {
    modalFilterQuiz: { kind: KindKey; showsPlayed: boolean; onChange: () => void };
    /** `onFound` gets what the member has searched for, and its id once it is clear. */
    modalSearchQuizz: { kind: KindKey; onPick: (title: string) => void };
    modalCodeQuizz: { kind: KindKey };
    modalWelcomeQuizzShow: { kind: KindKey };
    modalQuizzDelete: { kind: KindKey; id: string; onDeleted: () => void };
  }
}

const page = { header: false, again: true } as const;

/** Quizzes and blind tests that members make: found, played and ranked. */
export default feature({
  screens: {
    QuizzCommunity: screen(() => import('./list/QuizzCommunity'), {
      flat: true,
      title: 'Quizz',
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
  },
  sheets: {
    modalFilterQuiz: bottomSheet(() => import('./sheets/Filter')),
    modalSearchQuizz: bottomSheet(() => import('./sheets/Search')),
    modalCodeQuizz: bottomSheet(() => import('./sheets/Code')),
    modalWelcomeQuizzShow: bottomSheet(() => import('./sheets/Welcome')),
    modalQuizzDelete: dialog(() => import('./sheets/Delete')),
  },
});
