import { bottomSheet, feature } from '../../shared/open/feature';
import type { RunningParty } from './CurrentParties';

declare global {
  interface Sheets {
    /** A game to play with the other one of a conversation. */
    modalMsgPlayGames: { idElseUser: string; profileImg: string; pseudoElseUser: string };
    /** Parties that can be watched now. */
    modalCurrentParties: {
      title?: string;
      currentParties: readonly RunningParty[];
      onWatch: (partyID: string) => void;
    };
  }
}

export default feature({
  sheets: {
    modalMsgPlayGames: bottomSheet(() => import('./PlayWithFriend')),
    modalCurrentParties: bottomSheet(() => import('./CurrentParties')),
  },
});
