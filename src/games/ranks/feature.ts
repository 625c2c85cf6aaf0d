import { feature, screen } from '../../shared/open/feature';
import type { GameKey } from '../../shared/ui/games';

declare global {
  interface Screens {
    /** The best players of a game. */
    TovreGameRanks: { type: GameKey };
    /** Those of the day's quiz. */
    QuizzRanks: undefined;
  }
}

const look = { clear: true, tint: 'white', title: { FR: 'Classements', EN: 'Rankings' } };

export default feature({
  screens: {
    TovreGameRanks: screen(() => import('./TovreGameRanks'), look),
    QuizzRanks: screen(() => import('./QuizzRanks'), look),
  },
});
