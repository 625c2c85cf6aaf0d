import type { ReactNode } from 'react';

export interface DraggedProps {
  /** While the finger holds it. */
  onHeld: (held: boolean) => void;
  /** Let go far to a side: 1 to the left, on to the next one; -1 back. */
  onThrown: (by: 1 | -1) => void;
  disabled: boolean;
  /** Both sides are alike: it doesn't resist on the way to the right. */
  free?: boolean;
  children: ReactNode;
}

/** How far it must go to be thrown. */
export const far = 70;

/** Where it stands when the finger has moved so far: unless free, it resists on the way back. */
export function held(by: number, free = false): { x: number; turn: number } {
  'worklet';
  const x = by > 0 && !free ? by / 3 : by;
  return { x, turn: x / 20 };
}
