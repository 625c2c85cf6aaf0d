import { dialog, feature, screen } from '../../shared/open/feature';
import type { DuelParams } from '../duel/useDuel';

declare global {
  interface Screens {
    TicTacToe: DuelParams;
  }
  interface Sheets {
    modalRulesTicTacToe: undefined;
  }
}

export default feature({
  screens: { TicTacToe: screen(() => import('./TicTacToe'), { header: false, again: true }) },
  sheets: { modalRulesTicTacToe: dialog(() => import('./Rules')) },
});
