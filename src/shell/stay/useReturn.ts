import { useEffect } from 'react';
import { applyTheme } from '../../shared/ui/applyTheme';
import { dispatch, getState } from '../../shared/state/store';
import { keepTyped } from '../../shared/state/typed';
import { watchFront } from '../../platform/appState';

/**
 * When the app leaves the front, what was only true at the moment goes, and what is being typed is kept;
 * until it is back the hour may have changed the theme.
 */
export function useReturn(): void {
  useEffect(
    () =>
      watchFront((front) => {
        const { mainReducer, tovreLiveReducer } = getState();
        if (!front) {
          keepTyped();
          dispatch({ type: 'SET_TOVREGAME_SEARCH_USER', value: { type: 'reset' } });
        } else if (mainReducer.themeStyled === 'auto' && !tovreLiveReducer.currentLiveData) {
          applyTheme('auto');
        }
      }),
    [],
  );
}
