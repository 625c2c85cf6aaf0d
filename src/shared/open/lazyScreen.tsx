import type { ComponentType } from 'react';
import { lazy, useState } from 'react';
import { sharedValue } from '../basics/sharedValue';
import type { Load } from './feature';
import { fetchCode } from './fetchCode';

const ready = new Map<Load, ComponentType>();

/** Fetches screens that will be wanted soon: then they appear without a spinner before them. */
export async function fetchScreens(...screens: (Load | undefined)[]): Promise<void> {
  const fetch = async (load: Load) => ready.set(load, (await load()).default);
  await Promise.all(screens.map((load) => load && fetch(load)));
}

const arrivals = sharedValue(0);

/**
 * Changes when a screen's code has come. A frame that is drawn anew then shows the screen at once;
 * by itself React keeps the spinner for a third of a second.
 */
export const useArrivals = arrivals.useValue;

const lost = new Set<() => void>();

/** The connection is to blame for what can't be shown. */
export const isCodeLost = () => lost.size > 0;

/** What couldn't be fetched is asked for anew when it is next drawn; by itself it never would be. */
export function fetchLostAgain(): void {
  lost.forEach((renew) => renew());
  lost.clear();
}

/** The component behind a screen; its code is fetched when it is first drawn. */
export function lazyScreen(load: Load): ComponentType {
  let Later = lazy(bring);
  async function bring() {
    try {
      const screen = await fetchCode(load);
      setTimeout(() => arrivals.set(arrivals.get() + 1));
      return screen;
    } catch (error) {
      lost.add(() => {
        Later = lazy(bring);
      });
      throw error;
    }
  }
  return function LazyScreen(props) {
    // Chosen once, so that a screen is never mounted anew.
    const [Body] = useState(() => ready.get(load) ?? Later);
    return <Body {...props} />;
  };
}
