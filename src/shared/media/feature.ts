import { bottomSheet, feature, screen } from '../open/feature';
import type { Gif } from './gifs';
import type { ShownPictures } from './showPictures';

declare global {
  interface Screens {
    /** `showPictures` opens it. */
    Pictures: ShownPictures;
  }
  interface Sheets {
    modalGifs: { onPick: (gif: Gif) => void };
  }
}

export default feature({
  screens: {
    Pictures: screen(() => import('./Pictures'), { header: false, over: true, still: true }),
  },
  sheets: { modalGifs: bottomSheet(() => import('./GifPicker')) },
});
