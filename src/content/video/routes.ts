import type { FilmCaption } from './FilmPlayer';

/** The screens of this folder, and what they are opened with. */
export interface VideoRoutes {
  /** `url` is the video's folder; a content passes itself as `userInfo`. */
  Video: { url: string; userInfo?: FilmCaption | null };
}

export const videoScreens = { Video: () => import('./Video') };
