import { dialog, feature, screen } from '../../shared/open/feature';
import type { RoomParams } from '../room/useRoom';

declare global {
  interface Screens {
    VovuvorAded: RoomParams;
  }
  interface Sheets {
    modalRulesVovuvorAded: undefined;
  }
}

export default feature({
  screens: {
    VovuvorAded: screen(() => import('./VovuvorAded'), {
      header: false,
      swipe: false,
      again: true,
    }),
  },
  sheets: { modalRulesVovuvorAded: dialog(() => import('./Rules')) },
});
