import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { watchFront } from '../../platform/appState';
import { navigationRef, useNavigation } from './navigation';

/** Lie over a screen without leading away from it. */
const over = ['Modal', 'Pictures'];

/** The member looks at this screen, or at what lies over it for a moment. */
export function useInFront(): boolean {
  const [appInFront, setAppInFront] = useState(true);
  useEffect(() => watchFront(setAppInFront), []);
  return useOnTop() && appInFront;
}

/** The same, whether the app itself is in front or not. `orLeaves`: also while it slides away. */
export function useOnTop(orLeaves = false): boolean {
  const navigation = useNavigation();
  const { key } = useRoute();
  return useSyncExternalStore(
    (changed) => navigation.addListener('state', changed),
    () => {
      const leads = (route: { key: string; name: string }) =>
        route.key === key || !over.includes(route.name);
      const { routes } = navigation.getState();
      const leaves = orLeaves && routes.every((route) => route.key !== key);
      return leaves || routes.findLast(leads)?.key === key;
    },
  );
}

/** Acts whenever the member comes back to this screen, from another one or from another app. */
export function useReturn(act: () => void): void {
  const isInFront = useInFront();
  const wasAway = useRef(false);
  const comeBack = useEffectEvent(act);
  useEffect(() => {
    if (isInFront && wasAway.current) comeBack();
    wasAway.current = !isInFront;
  }, [isInFront]);
}

/** The screen that the member looks at, with what it was opened with. */
export const routeInFront = () =>
  navigationRef.getRootState()?.routes.findLast(({ name }) => !over.includes(name));

/** Its name, for what lies over all of them. */
export const screenInFront = (): string | undefined => routeInFront()?.name;

export function useScreenInFront(): string | undefined {
  return useSyncExternalStore(
    (changed) => navigationRef.addListener('state', changed),
    screenInFront,
  );
}

/** The tab that is open, whatever lies over it. */
export function tabInFront(): string | undefined {
  const tabs = navigationRef.getRootState()?.routes[0]?.state;
  return tabs?.routes[tabs.index ?? 0]?.name;
}

export function useTabInFront(): string | undefined {
  return useSyncExternalStore((changed) => navigationRef.addListener('state', changed), tabInFront);
}

/** For what must not lie over a sheet. */
export const isSheetOpen = (): boolean =>
  navigationRef.getRootState()?.routes.at(-1)?.name === 'Modal';

export function useSheetOpen(): boolean {
  return useSyncExternalStore(
    (changed) => navigationRef.addListener('state', changed),
    isSheetOpen,
  );
}
