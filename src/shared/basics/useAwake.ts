import { useEffect } from 'react';
import { keepAwake } from '../../platform/keepAwake';

/**
 * The screen stays lit meanwhile. Half a minute after the last touch many phones go dark, which is to
 * leave the app: whoever only waits or listens would miss what they are there for.
 */
export function useAwake(isWanted: boolean): void {
  useEffect(() => (isWanted ? keepAwake() : undefined), [isWanted]);
}
