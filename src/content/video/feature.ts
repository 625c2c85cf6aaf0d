import type { FilmCaption } from './FilmPlayer';
import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** `url` is the video's folder; a content passes itself as `userInfo`. */
    Video: { url: string; userInfo?: FilmCaption | null };
  }
}

export default feature({
  screens: {
    Video: screen(() => import('./Video'), {
      clear: true,
      title: '',
      tint: 'white',
      align: 'system',
    }),
  },
});
