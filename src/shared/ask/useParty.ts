import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { watchFront } from '../../platform/appState';
import type { Shape } from '../net/shapes';
import { changed } from '../net/shapes';
import { useLine } from './useLine';

/** What happens to every screen with a line. `at` is the time in milliseconds. */
export type LineEvent =
  /** The line is there, or there again: the service may have to be asked what was missed. */
  | { type: 'connected' }
  | { type: 'cut' }
  /** The app goes to the background, and comes back from it. */
  | { type: 'away'; at: number }
  | { type: 'back'; at: number }
  /** The screen closes: the last that it has to say. */
  | { type: 'closed' };

/** What follows from an event, besides the new state. */
export type Effect<Event, Act = never> =
  /** To the service: most events travel in an envelope, some bare. */
  | { send: string; data: object }
  | { send: string; bare: object }
  /** Tells the party something later. A timer with the name of another one takes its place. */
  | { after: number; tell: Event; as: string }
  /** Stops a timer, or all of them. */
  | { stop: string | 'all' }
  /** Anything else that the screen can do: a request, a toast, a sound. */
  | Act;

/** The new state, and what follows from it. */
export type Step<State, Event, Act = never> = [State, ...Effect<Event, Act>[]];

export interface PartyScreen<State, Event, Act extends { do: string }> {
  start: State | (() => State);
  /** The whole life of the screen as a pure function; it leaves alone what it doesn't know. */
  step: (state: State, event: Event | LineEvent) => Step<State, Event, Act>;
  /** Events of the service, each read into one of the screen's own; what can't be read is dropped. */
  hears: Record<string, Shape<Event>>;
  act?: (act: Act, tell: (event: Event) => void) => void;
  /** By this name the screen announces itself to the service. */
  page?: string;
  extras?: () => Record<string, unknown>;
  /** The line closes while the app is in the background. */
  rests?: boolean;
}

/** What the service tells, as an event of the screen. */
export function heard<const Type extends string, Told extends object>(
  type: Type,
  shape: Shape<Told>,
): Shape<Omit<Told, 'type'> & { type: Type }> {
  return changed(shape, (told) => ({ ...told, type }));
}

/**
 * A real-time screen: `[state, tell]`. Whatever happens is an event, whether the service tells it,
 * the member does it or a timer has run out; `step` makes the next state of it and says what follows.
 * Line and timers end with the screen.
 *
 *   function step(state: Count, event: Tick | LineEvent): Step<Count, Tick> {
 *     if (event.type !== 'tick') return [state];
 *     if (state.left === 0) return [state, { send: 'QUIZ_timeOut', data: {} }];
 *     return [{ left: state.left - 1 }, { after: 1000, tell: event, as: 'turn' }];
 *   }
 */
export function useParty<State, Event extends { type: string }, Act extends { do: string } = never>(
  party: PartyScreen<State, Event, Act>,
): [state: State, tell: (event: Event) => void] {
  const [state, setState] = useState(party.start);
  const now = useRef(state);
  const latest = useRef(party);
  const isOpen = useRef(true);
  const timers = useRef(new Map<string, ReturnType<typeof setTimeout>>());
  useLayoutEffect(() => {
    latest.current = party;
  });

  function tell(event: Event | LineEvent): void {
    if (!isOpen.current) return;
    const [next, ...effects] = latest.current.step(now.current, event);
    now.current = next;
    setState(next);
    effects.forEach(carryOut);
  }

  function carryOut(effect: Effect<Event, Act>): void {
    if ('send' in effect) {
      line.send(effect.send, 'data' in effect ? { data: effect.data } : effect.bare);
    } else if ('after' in effect) {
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
      latest.current.act?.(effect, tell);
    }
  }

  function stop(name: string): void {
    clearTimeout(timers.current.get(name));
    timers.current.delete(name);
  }

  // Before the line's own, so that what follows still goes out by it.
  const happen = useEffectEvent(tell);
  const stopAll = useEffectEvent(() => carryOut({ stop: 'all' }));
  useEffect(() => {
    isOpen.current = true;
    const unwatch = watchFront((front) =>
      happen({ type: front ? 'back' : 'away', at: Date.now() }),
    );
    return () => {
      unwatch();
      happen({ type: 'closed' });
      stopAll();
      isOpen.current = false;
    };
  }, []);

  const { page, extras, rests, hears } = party;
  const line = useLine({
    page,
    extras,
    rests,
    onConnect: () => tell({ type: 'connected' }),
    onDisconnect: () => tell({ type: 'cut' }),
    onEvent(name, payload) {
      const read = Object.hasOwn(hears, name) ? hears[name]?.(payload) : undefined;
      if (read) tell(read);
    },
  });

  return [state, tell];
}
