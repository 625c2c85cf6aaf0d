import { useEffect } from 'react';
import { colourSystemBars } from '../../platform/systemBars';
import { getState } from '../state/store';
import { applyTheme } from './applyTheme';

/** The phone's bars take the colour of a page as long as it fills the screen; null: it doesn't now. */
export function useBars(color: string | null): void {
  useEffect(() => {
    if (!color) return;
    colourSystemBars(color, 'light');
    return () => applyTheme(getState().mainReducer.themeStyled);
  }, [color]);
}
