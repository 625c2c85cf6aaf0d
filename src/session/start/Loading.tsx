import { useEffect } from 'react';
import { readText } from '../../platform/storage';
import { applyTheme } from '../../app/applyTheme';
import { Opening } from '../../app/Opening';
import { dispatch } from '../../app/store/store';
import { startUp } from './startUp';

/** Stands until the app knows where to open. */
export default function Loading() {
  useEffect(() => {
    let here = true;
    void readText('theme').then((theme) => applyTheme(theme));
    void startUp().then((status) => {
      if (here) dispatch({ type: 'SET_APP_STATUS', value: status });
    });
    return () => {
      here = false;
    };
  }, []);
  return <Opening />;
}
