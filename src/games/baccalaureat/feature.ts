import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { RoomParams } from '../room/useRoom';

interface OneText {
  title: string;
  placeholder: string;
  input?: string;
  onDone: (text: string) => void;
}

declare global {
  interface Screens {
    Baccalaureat: RoomParams;
  }
  interface Sheets {
    /** The name of a category, and a word for one. */
    modalCategoryBac: OneText;
    modalWordsCategoryBac: OneText;
  }
}

export default feature({
  screens: { Baccalaureat: screen(() => import('./Baccalaureat'), { header: false, again: true }) },
  sheets: {
    modalCategoryBac: bottomSheet(() => import('./OneText')),
    modalWordsCategoryBac: bottomSheet(() => import('./OneText')),
  },
});
