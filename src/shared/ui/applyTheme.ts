import type { ThemeName } from '../state/main';
import { dispatch } from '../state/store';
import { paintBars } from './bars';

/** Draws the app in the member's choice; "auto" is light by day. */
export function applyTheme(choice: string | null, hour = new Date().getHours()): void {
  const theme = themeFor(choice, hour);
  dispatch({ type: 'SET_THEME', value: theme });
  dispatch({ type: 'SET_THEME_STYLED', value: theme === choice ? theme : 'auto' });
  paintBars();
}

export function themeFor(choice: string | null, hour: number): ThemeName {
  if (choice === 'white' || choice === 'black' || choice === 'colored') return choice;
  return hour >= 8 && hour < 20 ? 'white' : 'black';
}
