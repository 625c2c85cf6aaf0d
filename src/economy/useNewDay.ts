import { useEffect, useEffectEvent } from 'react';
import { dayOf } from './wares';

/** Asks for what each day brings anew once another one has begun, also after a night in the background. */
export function useNewDay(renew: () => void): void {
  const begin = useEffectEvent(renew);
  useEffect(() => {
    let known = dayOf(new Date());
    const timer = setInterval(() => {
      const day = dayOf(new Date());
      if (day !== known) begin();
      known = day;
    }, 10_000);
    return () => clearInterval(timer);
  }, []);
}
