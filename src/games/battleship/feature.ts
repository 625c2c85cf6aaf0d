import { dialog, feature, screen } from '../../shared/open/feature';
import type { DuelParams } from '../duel/useDuel';

declare global {
  interface Screens {
    Battleship: DuelParams;
  }
  interface Sheets {
    modalRulesBattleship: undefined;
  }
}

export default feature({
  screens: { Battleship: screen(() => import('./Battleship'), { header: false, again: true }) },
  sheets: { modalRulesBattleship: dialog(() => import('./Rules')) },
});
