import type { Gif } from './gifs';
import { bottomSheet, feature } from '../open/feature';

declare global {
  interface Sheets {
    modalGifs: { onPick: (gif: Gif) => void };
  }
}

export default feature({
  sheets: { modalGifs: bottomSheet(() => import('./GifPicker')) },
});
