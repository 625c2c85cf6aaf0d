export interface ZoomedPhotoProps {
  source: string;
  /** Larger than the screen: the finger moves it, and not the pages. */
  onZoom: (zoomed: boolean) => void;
  /** Swiped down. */
  onAway: () => void;
}

interface Size {
  width: number;
  height: number;
}

/** The most that it can be enlarged. */
export const largest = 5;
/** How far down it has to go to be swiped away. */
export const enough = 110;

/** Where an enlarged photo stands when it is moved there: no further than to its edges. */
export function withinEdges(
  { x, y, scale }: { x: number; y: number; scale: number },
  screen: Size,
  photo: Size,
): { x: number; y: number } {
  'worklet';
  const fit = Math.min(screen.width / photo.width, screen.height / photo.height) * scale;
  const farX = Math.max(0, (photo.width * fit - screen.width) / 2);
  const farY = Math.max(0, (photo.height * fit - screen.height) / 2);
  return { x: Math.min(farX, Math.max(-farX, x)), y: Math.min(farY, Math.max(-farY, y)) };
}
