import { dialog, feature, screen } from '../../shared/open/feature';
import type { RoomParams } from '../room/useRoom';

declare global {
  interface Screens {
    Uno: RoomParams;
  }
  interface Sheets {
    modalRulesUNO: undefined;
  }
}

export default feature({
  screens: { Uno: screen(() => import('./Uno'), { header: false, again: true }) },
  sheets: { modalRulesUNO: dialog(() => import('./Rules')) },
});
