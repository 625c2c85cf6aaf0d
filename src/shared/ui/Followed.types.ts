import type { ViewProps } from 'react-native';

/** Where something stands: how far from its own place, how large and how far turned. */
export interface Spot {
  x: number;
  y: number;
  scale: number;
  /** In degrees. */
  turn: number;
}

export const home: Spot = { x: 0, y: 0, scale: 1, turn: 0 };

export interface FollowedProps extends ViewProps {
  /**
   * Which way a finger sets out to be followed. Any other way it is left to the lists, pages and
   * screens around; `anywhere` it is followed from its first touch on, and nobody else hears of it.
   */
  way: 'sideways' | 'down' | 'anywhere';
  /** How far it goes before it is followed: further where lists below move the same way. */
  slack?: number;
  /** How far a finger that taps may stray. */
  stray?: number;
  /** Two fingers make it larger. */
  pinch?: boolean;
  /** Where it stands, and glides to once it is let go. Left out, it stays while the finger moves. */
  at?: Spot;
  /** A worklet: where it stands instead of where the fingers would take it. */
  within?: (spot: Spot) => Spot;
  /** A finger is followed, or no longer: that comes last, also when something else has taken it. */
  onHeld?: (held: boolean) => void;
  /** `left`: how far the finger is from this view's left edge. */
  onMove?: (spot: Spot, left: number) => void;
  /** The finger has left it there. */
  onDrop?: (spot: Spot) => void;
  /** Let go far away, or flung: 1 down, or to the left, on to the next one; -1 back. */
  onThrown?: (to: 1 | -1) => void;
  /** Touched, and not moved. */
  onTap?: (left: number) => void;
  disabled?: boolean;
}

/** A finger that taps trembles less than this. */
export const still = 8;

/** How far it must go to be thrown. */
const far = 60;

/** Which way a finger throws what it has brought so far; 0: it doesn't. */
export function thrownTo(way: FollowedProps['way'], x: number, y: number): 0 | 1 | -1 {
  'worklet';
  if (way === 'sideways' && Math.abs(x) > far) return x < 0 ? 1 : -1;
  return way === 'down' && y > far ? 1 : 0;
}

/** Where they have brought it from there. */
export function brought(from: Spot, by: Spot, within?: FollowedProps['within']): Spot {
  'worklet';
  const { x, y, scale, turn } = from;
  const spot = { x: x + by.x, y: y + by.y, scale: scale * by.scale, turn };
  return within ? within(spot) : spot;
}

/** What fingers merely pass over: its buttons, its rows and its text stay as they are. */
export const isGround = ({ way, at, onTap }: FollowedProps) => way !== 'anywhere' && !at && !onTap;

/** The ways that a browser's own scrolling may still take. */
export const leftFree = { sideways: 'pan-y', down: 'pan-x', anywhere: 'none' } as const;
