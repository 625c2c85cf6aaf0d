import type { ReactNode } from 'react';

export interface SwipeProps {
  /** 1 to the next page, -1 to the one before. */
  onSwipe: (by: 1 | -1) => void;
  children: ReactNode;
}
