export interface ZoomedPhotoProps {
  source: string;
  /** Larger than the screen: the finger moves it, and not the pages. */
  onZoom: (zoomed: boolean) => void;
  /** Swiped down. */
  onAway: () => void;
}
