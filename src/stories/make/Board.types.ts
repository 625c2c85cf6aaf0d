import type { ReactNode } from 'react';
import type { LayerKind, Spot } from '../StoryLayers';

export interface BoardProps {
  /** The layers lie over a video. */
  film: boolean;
  /** A layer is being moved, or no longer; `over` the bin it is thrown away when it is let go. */
  onMove: (state: 'rests' | 'moves' | 'over') => void;
  /** Where a finger has left a layer; null: in the bin. */
  onPlace: (kind: LayerKind, id: number, spot: Spot | null) => void;
  children: ReactNode;
}

/** The bin stands in the middle of the upper edge. `x` from that middle, `y` from the edge. */
export function isOverBin(x: number, y: number): boolean {
  'worklet';
  return Math.abs(x) < 70 && y < 110;
}

/** Over a video layers rest at the page's edges: so far from there is, nearly, its middle. */
const middleOfFilm = {
  texts: { x: 0, y: 340 },
  gifs: { x: 135, y: 320 },
  poll: { x: 47, y: 290 },
};

/** Dropped beside the page a layer comes back as far as its own middle: nobody loses one there. */
export function withinPage({ x, y, scale }: Spot, kind: LayerKind, film: boolean): Spot {
  'worklet';
  const middle = film ? middleOfFilm[kind] : { x: 0, y: 0 };
  const within = (value: number, most: number) => Math.min(most, Math.max(-most, value));
  return {
    x: middle.x + within(x - middle.x, 170),
    y: middle.y + within(y - middle.y, 350),
    scale,
  };
}

/** A layer can be lost to no finger: neither too small to take nor larger than any screen. */
export function sizeWithin(scale: number): number {
  'worklet';
  return Math.min(8, Math.max(0.4, scale));
}
