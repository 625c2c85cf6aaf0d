import { useEffect, useEffectEvent } from 'react';
import { serviceTime } from './serviceTime';

const hour = 3_600_000;

/** The day's number, the same for everybody: it ends at midnight, two hours ahead of UTC. */
export const dayOf = (now: number): number => Math.floor((now / hour + 2) / 24);

/**
 * Asks for what each day brings anew once another one has begun, also after a night in the background.
 * It does so twice: in winter, midnight comes to France an hour later. A moment is left to the service's
 * clock, which is known to some seconds.
 */
export function useNewDay(renew: () => void): void {
  const begin = useEffectEvent(renew);
  useEffect(() => {
    const days = () => {
      const now = serviceTime() - 10_000;
      return dayOf(now) + dayOf(now - hour);
    };
    let known = days();
    const timer = setInterval(() => {
      const now = days();
      if (now !== known) begin();
      known = now;
    }, 10_000);
    return () => clearInterval(timer);
  }, []);
}
