import type { CameraProps } from '../../platform/Camera.types';
import type { Media } from '../../platform/media.types';
import { bottomSheet, feature, screen } from '../open/feature';
import type { DataSong } from '../state/records';
import type { Colors } from '../ui/theme';
import type { Gif } from './gifs';
import type { ShownPictures } from './showPictures';

declare global {
  interface Screens {
    PhotoTake: {
      /** Without it the photo begins a story. */
      onTake?: (photo: Media) => void;
      startsWith?: CameraProps['side'];
      /** What the photo contest is about: it stands over what the camera sees. */
      theme?: string;
    };
    /** Cuts a photo to what others will see: a round face, or a wide band. */
    PhotoCrop: { photo: Media; round?: boolean; onCrop: (photo: Media) => void };
    /** `showPictures` opens it. */
    Pictures: ShownPictures;
  }
  interface Sheets {
    modalGifs: { onPick: (gif: Gif) => void };
    modalSongs: { onPick: (song: DataSong) => void; colors?: Colors };
  }
}

export default feature({
  screens: {
    PhotoTake: screen(() => import('./PhotoTake'), { header: false, tint: 'white' }),
    PhotoCrop: screen(() => import('./PhotoCrop'), { header: false, tint: 'white', swipe: false }),
    Pictures: screen(() => import('./Pictures'), {
      header: false,
      tint: 'white',
      over: true,
      still: true,
    }),
  },
  sheets: {
    modalGifs: bottomSheet(() => import('./GifPicker')),
    modalSongs: bottomSheet(() => import('./SongPicker')),
  },
});
