import { useEffect } from 'react';
import { hideSplash } from '../../platform/splash';

/** Stands beside the first screen: once that is drawn, the launch screen may go. */
export function Opened() {
  useEffect(() => {
    void hideSplash();
  }, []);
  return null;
}
