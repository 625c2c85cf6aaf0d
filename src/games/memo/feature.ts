import { feature, screen } from '../../shared/open/feature';
import type { RoomParams } from '../room/useRoom';

declare global {
  interface Screens {
    Memo: RoomParams;
  }
}

export default feature({
  screens: { Memo: screen(() => import('./Memo'), { header: false, again: true }) },
});
