import { useEffect, useState } from 'react';

/** How many of the moments have passed since the component appeared, each in milliseconds from then. */
export function useSteps(moments: readonly number[]): number {
  const [step, setStep] = useState(0);
  useEffect(() => {
    const timers = moments.map((moment, place) => setTimeout(setStep, moment, place + 1));
    return () => timers.forEach(clearTimeout);
  }, [moments]);
  return step;
}
