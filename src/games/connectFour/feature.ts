import { dialog, feature, screen } from '../../shared/open/feature';
import type { DuelParams } from '../duel/useDuel';

declare global {
  interface Screens {
    ConnectFour: DuelParams;
  }
  interface Sheets {
    modalRulesConnectFour: undefined;
  }
}

export default feature({
  screens: { ConnectFour: screen(() => import('./ConnectFour'), { header: false, again: true }) },
  sheets: { modalRulesConnectFour: dialog(() => import('./Rules')) },
});
