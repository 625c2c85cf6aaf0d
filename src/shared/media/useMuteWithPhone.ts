import { useEffect } from 'react';
import { muteWithPhone } from '../../platform/sound';
import { useOnTop } from '../open/useInFront';

/** On a muted iPhone this page is silent, as its ring is. What a member opens from it is heard. */
export function useMuteWithPhone(active = true): void {
  const isOnTop = useOnTop();
  useEffect(() => (active && isOnTop ? muteWithPhone() : undefined), [active, isOnTop]);
}
