import { useEffect, useEffectEvent } from 'react';

/** The day's number, the same for everybody: it ends at midnight, two hours ahead of UTC. */
export const dayOf = (now: Date): number => Math.floor((now.getTime() / 3_600_000 + 2) / 24);

/** So many milliseconds the clock of a phone may be ahead of the service's. */
const ahead = 10 * 60_000;

/**
 * Asks for what each day brings anew once another one has begun, also after a night in the background.
 * It does so twice: by a clock that is ahead, the service's own day hasn't ended the first time.
 */
export function useNewDay(renew: () => void): void {
  const begin = useEffectEvent(renew);
  useEffect(() => {
    const days = () => dayOf(new Date()) + dayOf(new Date(Date.now() - ahead));
    let known = days();
    const timer = setInterval(() => {
      const now = days();
      if (now !== known) begin();
      known = now;
    }, 10_000);
    return () => clearInterval(timer);
  }, []);
}
