import type { ComponentType } from 'react';
import { lazy } from 'react';
import type { Screen } from './routes';

const known = new Map<Screen, ComponentType>();

/** The component behind a screen; its code is fetched when it is first drawn. */
export function lazyScreen(load: Screen): ComponentType {
  const screen = known.get(load) ?? lazy(load);
  known.set(load, screen);
  return screen;
}
