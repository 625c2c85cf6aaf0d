import type { Shape } from '../net/shapes';
import { changed } from '../net/shapes';
import type { LifeEvent, Timer } from './useLife';
import { useLife } from './useLife';
import { useLine } from './useLine';

/** What happens to every screen with a line. */
export type LineEvent =
  | LifeEvent
  /** The line is there, or there again: the service may have to be asked what was missed. */
  | { type: 'connected'; socketID?: string }
  | { type: 'cut' }
  /** To what was asked `as` this; null when no answer has come. */
  | { type: 'replied'; to: string; answer: unknown };

/** What follows from an event, besides the new state. */
export type Effect<Event, Act = never> =
  | Timer<Event>
  | Sent
  /** Anything else that the screen can do: a request, a toast, a sound. */
  | Act;

/** To the service: most events travel in an envelope, some bare. */
type Sent =
  | { send: string; data: object }
  /** With `as` it waits for the answer, which comes as `replied`. */
  | { send: string; bare: object; as?: string };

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
  // Its end comes before the line's own, so that what follows still goes out by it.
  const [state, tell] = useLife<State, Event | LineEvent, Sent | Act>({
    start: party.start,
    step: party.step,
    act(act) {
      if (!('send' in act)) return party.act?.(act, tell);
      const payload = 'data' in act ? { data: act.data } : act.bare;
      if (!('as' in act) || act.as === undefined) return line.send(act.send, payload);
      const { send, as: to } = act;
      void line.ask(send, payload).then((answer) => tell({ type: 'replied', to, answer }));
    },
  });

  const { page, extras, rests, hears } = party;
  const line = useLine({
    page,
    extras,
    rests,
    onConnect: (_, socketID) => tell({ type: 'connected', socketID }),
    onDisconnect: () => tell({ type: 'cut' }),
    onEvent(name, payload) {
      const read = Object.hasOwn(hears, name) ? hears[name]?.(payload) : undefined;
      if (read) tell(read);
    },
  });

  return [state, tell];
}
