import { dialog, feature, screen } from '../../shared/open/feature';
import type { DuelParams } from '../duel/useDuel';

declare global {
  interface Screens {
    RockPaperScissors: DuelParams;
  }
  interface Sheets {
    modalRulesRockPaperScissors: undefined;
  }
}

const look = { header: false, again: true } as const;

export default feature({
  screens: { RockPaperScissors: screen(() => import('./RockPaperScissors'), look) },
  sheets: { modalRulesRockPaperScissors: dialog(() => import('./Rules')) },
});
