import { bottomSheet } from '../sheets/sheet';
import type { Gif } from './gifs';

/** The sheets of this folder, and what they are opened with. */
export interface MediaSheets {
  modalGifs: { onPick: (gif: Gif) => void };
}

export const mediaSheets = { modalGifs: bottomSheet(() => import('./GifPicker')) };
