import { useEffect, useState } from 'react';

/** How many seconds are left until a moment, while they pass. */
export function useSecondsTo(moment: number): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 500);
    return () => clearInterval(timer);
  }, []);
  return Math.ceil((moment - now) / 1000);
}
