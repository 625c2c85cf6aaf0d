import { dialog, feature, screen } from '../../shared/open/feature';
import type { Candidate } from './records';

declare global {
  interface Screens {
    MissMisterHome: undefined;
    MissMisterRegister: undefined;
    /** Who runs for Miss (F) or Mister (H); `isCandidate` 1: so does the member. */
    MissMisterCandidate: { type: 'F' | 'H'; isCandidate: number };
    MissMisterVotesDiscover: undefined;
    MissMisterHistory: undefined;
  }
  interface Sheets {
    modalMissMisterVote: { candidate: Candidate; category: 'F' | 'H'; mayVote: boolean };
    /** The names of those who voted for the member have a price. */
    modalDavovIdirBlockedVote: { onBought: () => void };
  }
}

const look = { clear: true, tint: 'white' } as const;

export default feature({
  screens: {
    MissMisterHome: screen(() => import('./MissMisterHome'), { header: false, again: true }),
    MissMisterRegister: screen(() => import('./MissMisterRegister'), {
      ...look,
      title: { FR: 'Ma candidature', EN: 'My entry' },
    }),
    MissMisterCandidate: screen(() => import('./MissMisterCandidate'), { ...look, title: '' }),
    MissMisterVotesDiscover: screen(() => import('./MissMisterVotesDiscover'), {
      ...look,
      title: { FR: 'Résultats du premier tour', EN: 'Results of the first round' },
    }),
    MissMisterHistory: screen(() => import('./MissMisterHistory'), {
      ...look,
      title: 'Historique des DavovIdir',
    }),
  },
  sheets: {
    modalMissMisterVote: dialog(() => import('./sheets/Vote'), {
      dismissOnTouchBack: false,
      dark: true,
    }),
    modalDavovIdirBlockedVote: dialog(() => import('./sheets/BlockedVotes')),
  },
});
