import { useEffect } from 'react';
import { colourSystemBars } from '../../platform/systemBars';
import { getState } from '../../shared/state/store';
import { applyTheme } from '../../shared/ui/applyTheme';

/** The phone's bars take the colour of a game as long as it fills the screen; null: it doesn't now. */
export function useGameBars(color: string | null): void {
  useEffect(() => {
    if (!color) return;
    colourSystemBars(color, 'light');
    return () => applyTheme(getState().mainReducer.themeStyled);
  }, [color]);
}
