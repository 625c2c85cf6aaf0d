import { useLoaded } from '../shared/ask/useLoaded';
import type { Read } from '../shared/net/shapes';
import { list, number, numberOr, record } from '../shared/net/shapes';

const Lives = record({
  /** 0 while no lives are held. */
  statusPage: numberOr(1),
  /** 0 until the member has been greeted. */
  hasAlreadyPopup: numberOr(1),
  /** The voices that they have bought. */
  voiceEffectsUser: list(number),
});

/** The voices come only where they are asked for: inside a room. */
export const livesPage = (isInside: boolean) => ({
  path: '/app/contents/lives/tovreLiveShow.php',
  fields: { showMainPage: 1, needLoadedSound: isInside ? 1 : undefined },
  shape: Lives,
});

export const useLives = (isInside: boolean, onLoaded?: (lives: Read<typeof Lives>) => void) =>
  useLoaded({ ...livesPage(isInside), onLoaded });
