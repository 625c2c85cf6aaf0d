import type { InitialState, NavigationState, PartialState } from '@react-navigation/native';
import { keepForReload, keptForReload } from '../platform/restart';
import { session } from '../shared/net/session';
import { id, json, list, read, record } from '../shared/net/shapes';
import { added } from '../shared/open/added';
import { navigationRef } from '../shared/open/navigation';

const Place = record({
  member: id,
  routes: list(record({ name: id, params: read((params) => params as object, {}) })),
});

/** Where the member was before the page was loaded anew. */
export function formerPlace(): InitialState | undefined {
  const place = json(Place)(keptForReload());
  return place?.member === session.idUserSession && place.routes.length ? place : undefined;
}

keepForReload(() => {
  const [tabs, ...screens] =
    (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  const end = screens.findIndex(({ name, params }) => !isPage(name, params));
  const routes = [
    { name: tabs?.name, params: { screen: shownIn(tabs?.state) } },
    ...screens.slice(0, end < 0 ? screens.length : end),
  ];
  return JSON.stringify({ member: session.idUserSession, routes });
});

const shownIn = (state: NavigationState | PartialState<NavigationState> | undefined) =>
  state?.routes[state.index ?? 0]?.name;

/** A screen that its parameters alone can open again. Games, calls and the like have no header. */
function isPage(name: string, params: object = {}): boolean {
  const look = added.screens[name];
  const isPlain = (value: unknown) => typeof value !== 'object' && typeof value !== 'function';
  return (
    look !== undefined &&
    look.header !== false &&
    !look.over &&
    Object.values(params).every(isPlain)
  );
}
