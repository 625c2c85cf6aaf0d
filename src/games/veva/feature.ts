import { dialog, feature, screen } from '../../shared/open/feature';
import type { RoomParams } from '../room/useRoom';

declare global {
  interface Screens {
    Veva: RoomParams;
  }
  interface Sheets {
    modalRulesVeva: undefined;
  }
}

export default feature({
  screens: { Veva: screen(() => import('./Veva'), { header: false, swipe: false, again: true }) },
  sheets: { modalRulesVeva: dialog(() => import('./Rules')) },
});
