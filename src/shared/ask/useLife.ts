import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { watchFront } from '../../platform/appState';
import { sessionEnding } from '../state/signals';

/** What happens to whatever has a life. `at` is the time in milliseconds. */
export type LifeEvent =
  /** The app goes to the background, and comes back from it. */
  | { type: 'away'; at: number }
  | { type: 'back'; at: number }
  /** The last that is heard. */
  | { type: 'closed' };

export type Timer<Event> =
  /** Tells something later. A timer with the name of another one takes its place. */
  | { after: number; tell: Event; as: string }
  /** Stops a timer, or all of them. */
  | { stop: string | 'all' };

interface Life<State, Event, Act> {
  start: State | (() => State);
  step: (state: State, event: Event | LifeEvent) => [State, ...(Timer<Event> | Act)[]];
  /** For whoever shows it elsewhere, before anything follows from it. */
  shows?: (state: State) => void;
  /** Whatever else follows from an event. */
  act: (act: Act, tell: (event: Event) => void) => void;
}

/**
 * A whole life as one pure function: `step(state, event)` gives the next state and what follows from
 * it, as data. `[state, tell, latest, carryOut]`; timers end with the component. `latest` reads the state
 * before it is drawn, `carryOut` does what would follow from an event.
 */
export function useLife<State, Event extends { type: string }, Act extends object>(
  life: Life<State, Event, Act>,
): [
  state: State,
  tell: (event: Event) => void,
  latest: () => State,
  carryOut: (effect: Timer<Event> | Act) => void,
] {
  const [state, setState] = useState(life.start);
  const now = useRef(state);
  const latest = useRef(life);
  const isOpen = useRef(true);
  const timers = useRef(new Map<string, ReturnType<typeof setTimeout>>());
  useLayoutEffect(() => {
    latest.current = life;
  });

  function tell(event: Event | LifeEvent): void {
    if (!isOpen.current) return;
    const [next, ...effects] = latest.current.step(now.current, event);
    now.current = next;
    setState(next);
    latest.current.shows?.(next);
    // Each may bring the next: the compiler leaves such a circle as it is.
    // eslint-disable-next-line react-hooks/todo
    effects.forEach(carryOut);
  }

  function carryOut(effect: Timer<Event> | Act): void {
    if ('after' in effect) {
      stop(effect.as);
      const timer = setTimeout(() => {
        timers.current.delete(effect.as);
        tell(effect.tell);
      }, effect.after);
      timers.current.set(effect.as, timer);
    } else if ('stop' in effect) {
      if (effect.stop === 'all') [...timers.current.keys()].forEach(stop);
      else stop(effect.stop);
    } else {
      latest.current.act(effect, tell);
    }
  }

  function stop(name: string): void {
    clearTimeout(timers.current.get(name));
    timers.current.delete(name);
  }

  const happen = useEffectEvent(tell);
  const end = useEffectEvent(() => {
    tell({ type: 'closed' });
    carryOut({ stop: 'all' });
    isOpen.current = false;
  });
  useEffect(() => {
    isOpen.current = true;
    const unwatch = watchFront((front) =>
      happen({ type: front ? 'back' : 'away', at: Date.now() }),
    );
    // Afterwards nobody could say goodbye in the member's name.
    const unhear = sessionEnding.hear(() => end());
    return () => {
      unwatch();
      unhear();
      end();
    };
  }, []);

  return [state, tell, () => now.current, carryOut];
}
