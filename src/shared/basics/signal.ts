import { useEffect, useEffectEvent } from 'react';

/** Something that happens, where a value would be something that is: nothing of it stays behind. */
export interface Signal<Told> {
  send: (told: Told) => void;
  /** Until the function that it returns is called. */
  hear: (listener: (told: Told) => void) => () => void;
}

export function signal<Told = void>(): Signal<Told> {
  const listeners = new Set<(told: Told) => void>();
  return {
    send: (told) => [...listeners].forEach((listener) => listener(told)),
    hear(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** For a component: `act` is called as long as it is there. */
export function useSignal<Told>(of: Signal<Told>, act: (told: Told) => void): void {
  const answer = useEffectEvent(act);
  useEffect(() => of.hear((told) => answer(told)), [of]);
}
