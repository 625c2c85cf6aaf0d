import { useEffect } from 'react';
import { dispatch } from '../state/store';

let holders = 0;

/** Ads and banners rest while anybody on screen holds them back: a game, a quiz, a voice. */
export function useQuiet(active = true): void {
  useEffect(() => {
    if (!active) return;
    hold(1);
    return () => hold(-1);
  }, [active]);
}

function hold(more: 1 | -1): void {
  holders += more;
  dispatch({ type: 'SET_ADS_STATUS', value: holders === 0 });
}
