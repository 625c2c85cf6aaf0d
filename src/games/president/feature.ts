import { dialog, feature, screen } from '../../shared/open/feature';
import type { RoomParams } from '../room/useRoom';

declare global {
  interface Screens {
    President: RoomParams;
  }
  interface Sheets {
    modalRulesPresident: undefined;
  }
}

export default feature({
  screens: { President: screen(() => import('./President'), { header: false, again: true }) },
  sheets: { modalRulesPresident: dialog(() => import('./Rules')) },
});
