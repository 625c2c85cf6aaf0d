import { useEffect } from 'react';
import { useOnTop } from '../open/useInFront';
import { wishForBars } from './bars';

/** The phone's bars take the colour of a page as long as it fills the screen; null: it doesn't now. */
export function useBars(color: string | null): void {
  const isOnTop = useOnTop();
  useEffect(() => {
    if (color && isOnTop) return wishForBars({ color });
  }, [color, isOnTop]);
}

/**
 * For what is dark at its top in every theme: the phone's signs are white there. `whole`: it is dark
 * down to the bar below, too.
 */
export function LightSigns({ whole = false }: { whole?: boolean }): null {
  const isOnTop = useOnTop();
  useEffect(() => {
    if (isOnTop) return wishForBars(whole ? { color: 'black' } : {});
  }, [isOnTop, whole]);
  return null;
}
