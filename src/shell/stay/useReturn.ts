import { useEffect } from 'react';
import { applyTheme } from '../../shared/ui/applyTheme';
import { dispatch, getState } from '../../shared/state/store';
import { watchFront } from '../../platform/appState';

/** What was only true at the moment goes when the app leaves the front; the hour may have changed the theme. */
export function useReturn(): void {
  useEffect(
    () =>
      watchFront((front) => {
        const { mainReducer, tovreLiveReducer } = getState();
        if (!front) dispatch({ type: 'SET_TOVREGAME_SEARCH_USER', value: { type: 'reset' } });
        else if (mainReducer.themeStyled === 'auto' && !tovreLiveReducer.currentLiveData) {
          applyTheme('auto');
        }
      }),
    [],
  );
}
