import { useEffect, useRef } from 'react';
import { watchNetwork } from '../../platform/network';

/** How the device is connected, asked when it is needed; "null" until it is known. */
export function useNetworkType(): () => string {
  const type = useRef('null');
  useEffect(
    () =>
      watchNetwork((now) => {
        type.current = now;
      }),
    [],
  );
  return () => type.current;
}
