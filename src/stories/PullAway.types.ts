import type { ReactNode } from 'react';

export interface PullAwayProps {
  /** Pulled down far enough. */
  onAway: () => void;
  children: ReactNode;
}

/** How far down it has to go; let go before, it comes back. */
export const enough = 110;
