import type { ComponentType } from 'react';
import { lazy } from 'react';
import type { Screen } from './routes';

type LazyScreens<Name extends string | number> = Partial<Record<Name, ComponentType>>;

/** The components behind a table of screens; the code of each is fetched when it is first drawn. */
export function lazyScreens<Name extends string | number>(
  screens: Partial<Record<Name, Screen>>,
): LazyScreens<Name> {
  const components = Object.entries<Screen | undefined>(screens).map(([name, load]) => [
    name,
    load && lazy(load),
  ]);
  return Object.fromEntries(components) as LazyScreens<Name>;
}
