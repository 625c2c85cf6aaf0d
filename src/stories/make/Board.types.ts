import type { ReactNode } from 'react';
import type { LayerKind, Spot } from '../StoryLayers';

export interface BoardProps {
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

/** A layer can be lost to no finger: neither too small to take nor larger than any screen. */
export function sizeWithin(scale: number): number {
  'worklet';
  return Math.min(8, Math.max(0.4, scale));
}
