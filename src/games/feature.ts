import type { Mark } from '../shared/net/shapes';
import { bottomSheet, dialog, feature, screen } from '../shared/open/feature';
import type { GameKey } from '../shared/ui/games';
import type { DuelParams } from './duel/useDuel';
import type { GameLook } from './frame/GamePlace';
import type { Rules } from './frame/HowToPlay';
import type { Player } from './handOver';
import type { LobbyParams } from './lobby/lobby';
import type { RoomParams } from './room/useRoom';
import type { RunningParty } from './sheets/CurrentParties';

declare global {
  interface Screens {
    /** The tab. */
    TovreGame: undefined;
    /** Members who wait alone for a party. */
    TovreGameLobby: undefined;
    /** Where friends gather before a party. */
    TovreGameInvit: LobbyParams;
    /** The best players of a game. */
    TovreGameRanks: { type: GameKey };
    /** Those of the day's quiz. */
    QuizzRanks: undefined;

    Battleship: DuelParams;
    ConnectFour: DuelParams;
    RockPaperScissors: DuelParams;
    TicTacToe: DuelParams;
    Veroz: undefined;
    PollsGame: {
      other: Player;
      /** The member has accepted the invitation of the other one. */
      hasBeenInvited?: boolean;
    };
    /** Subjects for the polls of a duel with this member. */
    InterestSearch: { idElseUser: string };

    Baccalaureat: RoomParams;
    Memo: RoomParams;
    President: RoomParams;
    Uno: RoomParams;
    Veva: RoomParams;
    VovuvorAded: RoomParams;
  }
  interface Sheets {
    modalHowToPlay: { look: GameLook; rules: Rules };
    /** A game to play with the other one of a conversation. */
    modalMsgPlayGames: { idElseUser: string; profileImg: string; pseudoElseUser: string };
    /** Parties that can be watched now. */
    modalCurrentParties: {
      title?: string;
      currentParties: readonly RunningParty[];
      onWatch: (partyID: Mark) => void;
    };
    /** One word for Baccalauréat: an answer, or the name of a category. */
    modalWordsCategoryBac: {
      /** Names what is asked for: what was typed waits there if the sheet closes. */
      place: string;
      title: string;
      placeholder: string;
      input?: string;
      onDone: (text: string) => void;
    };
  }
}

const game = { header: false, again: true } as const;
/** Fingers steer on it. */
const field = { ...game, swipe: false } as const;
const ranks = { clear: true, tint: 'white', title: { FR: 'Classements', EN: 'Rankings' } };

/** Everything that members play together, and their ways to it. */
export default feature({
  screens: {
    TovreGame: screen(() => import('./hub/TovreGame')),
    TovreGameLobby: screen(() => import('./rooms/TovreGameLobby'), {
      over: true,
      still: true,
      flat: true,
      title: { FR: 'Salons de jeux', EN: 'Game rooms' },
    }),
    TovreGameInvit: screen(() => import('./lobby/TovreGameInvit'), {
      clear: true,
      title: { FR: 'Invitations de jeu', EN: 'Game invitations' },
    }),
    TovreGameRanks: screen(() => import('./ranks/TovreGameRanks'), ranks),
    QuizzRanks: screen(() => import('./ranks/QuizzRanks'), ranks),

    Battleship: screen(() => import('./battleship/Battleship'), game),
    ConnectFour: screen(() => import('./connectFour/ConnectFour'), game),
    RockPaperScissors: screen(() => import('./rockPaperScissors/RockPaperScissors'), game),
    TicTacToe: screen(() => import('./ticTacToe/TicTacToe'), game),
    Veroz: screen(() => import('./veroz/Veroz'), game),
    PollsGame: screen(() => import('./pollsDuo/PollsGame'), game),
    InterestSearch: screen(() => import('./pollsDuo/InterestSearch'), {
      title: { FR: 'Sujets des sondages', EN: 'Poll topics' },
    }),

    Baccalaureat: screen(() => import('./baccalaureat/Baccalaureat'), game),
    Memo: screen(() => import('./memo/Memo'), game),
    President: screen(() => import('./president/President'), game),
    Uno: screen(() => import('./uno/Uno'), game),
    Veva: screen(() => import('./veva/Veva'), field),
    VovuvorAded: screen(() => import('./vovuvorAded/VovuvorAded'), field),
  },
  sheets: {
    modalHowToPlay: dialog(() => import('./frame/HowToPlay')),
    modalMsgPlayGames: bottomSheet(() => import('./sheets/PlayWithFriend')),
    modalCurrentParties: bottomSheet(() => import('./sheets/CurrentParties')),
    modalWordsCategoryBac: bottomSheet(() => import('./baccalaureat/OneText')),
  },
  behind: [() => import('./invitations/PopupTovreGame')],
});
