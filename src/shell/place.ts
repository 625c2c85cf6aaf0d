import type { InitialState } from '@react-navigation/native';
import { sharedValue } from '../shared/basics/sharedValue';
import { keepOwnForReload, ownKeptForReload } from '../shared/net/reload';
import { id, list, read, record } from '../shared/net/shapes';
import { perStay } from '../shared/net/session';
import { added } from '../shared/open/added';
import { navigationRef } from '../shared/open/navigation';
import { tabInFront } from '../shared/open/useInFront';

const Routes = list(record({ name: id, params: read((params) => params as object, {}) }));

/** Where the member was before the page was loaded anew, or an Android phone took all screens away. */
export function formerPlace(): InitialState | undefined {
  const routes = ownKeptForReload('place', Routes) ?? left.get();
  return routes?.length ? { routes } : undefined;
}

const left = perStay(sharedValue(Routes([])));

/** What went on there has ended with the screens, and would begin anew: only pages with a header come back. */
export function leavePlace(): void {
  const isQuiet = (name: string, params?: object) =>
    added.screens[name]?.header !== false && isPage(name, params);
  left.set(Routes(placeNow(isQuiet)));
}

keepOwnForReload('place', () => placeNow(isPage));

function placeNow(comesBack: typeof isPage): object[] {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const [tabs, ...screens] = state?.routes ?? [];
  if (tabs?.name !== 'TabsStack') return [];
  const end = screens.findIndex(({ name, params }) => !comesBack(name, params));
  return [
    { name: tabs.name, params: { screen: tabInFront() } },
    ...(end < 0 ? screens : screens.slice(0, end)),
  ];
}

/** A screen that its parameters alone can open again. Calls and the like have no header. */
function isPage(name: string, params: object = {}): boolean {
  const look = added.screens[name];
  const isPlain = (value: unknown) => typeof value !== 'object' && typeof value !== 'function';
  if (!look || look.over || (look.header === false && !look.again)) return false;
  // Who says `again` may also tell of a member by a few plain values.
  const isFew = (value: unknown) =>
    isPlain(value) || (!Array.isArray(value) && Object.values(value ?? {}).every(isPlain));
  return Object.values(params).every(look.again ? isFew : isPlain);
}
