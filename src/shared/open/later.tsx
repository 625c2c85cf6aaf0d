import type { ComponentType, ReactElement } from 'react';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { sharedValue } from '../basics/sharedValue';
import type { Load } from './feature';
import { fetchCode } from './fetchCode';

/** The components whose code is there: they are drawn at once. */
const fetched = new Map<Load, ComponentType>();

/** Fetches what will be wanted soon. What can't be had now is asked for again where it is drawn. */
export async function fetchSoon(...loads: (Load | undefined)[]): Promise<void> {
  const fetch = async (load: Load) => fetched.set(load, (await load()).default);
  await Promise.allSettled(loads.map((load) => load && fetch(load)));
}

type LoadOf<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** Milliseconds until code that couldn't be had is asked for again. */
const pause = 5000;

/** A component whose code is fetched when it is first drawn; until then there is nothing. */
export function later<Props extends object>(load: LoadOf<Props>): ComponentType<Props> {
  return function Later(props) {
    return useLater(load, props, () => 'again');
  };
}

/**
 * Draws what `load` fetches as soon as it is there. Behind a `Suspense` it would come a third of a
 * second later, for which React waits.
 */
export function useLater<Props extends object>(
  load: LoadOf<Props>,
  props: Props,
  onLost: () => 'again' | void,
): ReactElement | undefined {
  const [Body, setBody] = useState(() => fetched.get(load) as ComponentType<Props> | undefined);
  const lose = useEffectEvent(onLost);
  useEffect(() => {
    if (Body) return;
    return awaitCode(
      load,
      (code) => setBody(() => code),
      () => lose(),
    );
  }, [load, Body]);
  return Body && <Body {...props} />;
}

/** Asks for code until it is there, or nobody wants it any more: they call the result. */
export function awaitCode<Props extends object>(
  load: LoadOf<Props>,
  onCode: (body: ComponentType<Props>) => void,
  onLost: () => 'again' | void,
): () => void {
  let isWanted = true;
  let wait: ReturnType<typeof setTimeout>;
  function ask() {
    fetchCode(load).then(
      (code) => {
        fetched.set(load, code.default as ComponentType);
        if (isWanted) onCode(code.default);
      },
      () => {
        if (isWanted && onLost() === 'again') wait = setTimeout(ask, pause);
      },
    );
  }
  ask();
  return () => {
    isWanted = false;
    clearTimeout(wait);
  };
}

const coming = new Map<Load, Promise<ComponentType>>();
const lost = new Set<Load>();
const arrivals = sharedValue(0);

/**
 * Changes when a screen's code has come. A frame that is drawn anew then shows the screen at once;
 * by itself React keeps the spinner for a third of a second.
 */
export const useArrivals = arrivals.useValue;

/** The component behind a screen: the frame around it shows a spinner while its code comes. */
export function lazyScreen(load: Load): ComponentType {
  return function LazyScreen(props) {
    const Body = fetched.get(load) ?? use(bring(load));
    return <Body {...props} />;
  };
}

function bring(load: Load): Promise<ComponentType> {
  const known = coming.get(load);
  if (known) return known;
  const body = fetchCode(load).then(
    (code) => {
      fetched.set(load, code.default);
      setTimeout(() => arrivals.set(arrivals.get() + 1));
      return code.default;
    },
    (error: unknown) => {
      lost.add(load);
      throw error;
    },
  );
  coming.set(load, body);
  return body;
}

/** The connection is to blame for what can't be shown. */
export const isCodeLost = () => lost.size > 0;

/** What couldn't be fetched is asked for anew when it is next drawn. */
export function fetchLostAgain(): void {
  lost.forEach((load) => coming.delete(load));
  lost.clear();
}
