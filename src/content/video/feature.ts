import type { FilmCaption } from './FilmPlayer';
import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Video: { folder: string; caption?: FilmCaption | null };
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
