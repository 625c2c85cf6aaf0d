import { useLoaded } from '../shared/ask/useLoaded';
import type { Read } from '../shared/net/shapes';
import { flag, number, record } from '../shared/net/shapes';

/** `statusPage`: 0 while no lives are held; `hasAlreadyPopup`: the member was greeted before. */
const Lives = record({ statusPage: number, hasAlreadyPopup: flag });

export const useLives = (onLoaded: (lives: Read<typeof Lives>) => void) =>
  useLoaded({
    path: '/app/contents/lives/tovreLiveShow.php',
    fields: { showMainPage: 1 },
    shape: Lives,
    onLoaded,
  });
