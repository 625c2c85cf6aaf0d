import type { ReactElement } from 'react';
import { Fragment, useEffect, useId } from 'react';
import { sharedValue } from '../basics/sharedValue';

const parts = sharedValue<readonly ReactElement[]>([]);

/** Draws what it holds over whatever screen is open, sheets included. */
export function Above({ children }: { children: ReactElement }) {
  const key = useId();
  useEffect(() => {
    const others = () => parts.get().filter((part) => part.key !== key);
    parts.set([...others(), <Fragment key={key}>{children}</Fragment>]);
    return () => parts.set(others());
  }, [key, children]);
  return null;
}

/** Where that appears; it stands once, after all screens. */
export const AllAbove = () => parts.useValue();
