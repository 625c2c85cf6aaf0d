import type { ReactNode } from 'react';

/** Phones keep the rows in their place by themselves. */
export function SteadyHeader({ children }: { children: ReactNode }) {
  return children;
}
