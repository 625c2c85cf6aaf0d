import type { ComponentType } from 'react';
import { lazy, useState } from 'react';
import type { Screen } from './routes';

type LazyScreens<Name extends string | number> = Partial<Record<Name, ComponentType>>;

/** The components behind a table of screens; the code of each is fetched when it is first drawn. */
export function lazyScreens<Name extends string | number>(
  screens: Partial<Record<Name, Screen>>,
): LazyScreens<Name> {
  const components = Object.entries<Screen | undefined>(screens).map(([name, load]) => [
    name,
    load && lazyScreen(load),
  ]);
  return Object.fromEntries(components) as LazyScreens<Name>;
}

const ready = new Map<Screen, ComponentType>();

/** Fetches screens that will be wanted soon: then they appear without a spinner before them. */
export async function fetchScreens(...screens: (Screen | undefined)[]): Promise<void> {
  const fetch = async (load: Screen) => ready.set(load, (await load()).default);
  await Promise.all(screens.map((load) => load && fetch(load)));
}

function lazyScreen(load: Screen): ComponentType {
  const Later = lazy(load);
  return function LazyScreen(props) {
    // Chosen once, so that a screen is never mounted anew.
    const [Body] = useState(() => ready.get(load) ?? Later);
    return <Body {...props} />;
  };
}
