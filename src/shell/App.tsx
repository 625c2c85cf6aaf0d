import type { NavigationContainerRef } from '@react-navigation/native';
import { DarkTheme, DefaultTheme } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { reportScreen } from '../platform/analytics';
import { crashReports } from '../platform/crashReports';
import { KeyboardProvider } from '../shared/ui/KeyboardSpace';
import { Dialogs } from '../shared/ui/Dialog';
import { Look } from '../shared/ui/Look';
import { Toasts } from '../shared/ui/Toast';
import { NavigationContainer } from '../shared/stack/navigators';
import { describeParams } from './describeParams';
import { enter } from './enter';
import type { ScreenParams } from '../shared/open/names';
import { navigationRef } from '../shared/open/navigation';
import { NavStack } from './NavStack';
import { formerPlace, leavePlace } from './place';
import { useStore } from '../shared/state/store';

export function App() {
  const isNeeded = useNeeded();
  if (!isNeeded) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <KeyboardProvider>
        <Look>
          <Dialogs>
            <Screens />
          </Dialogs>
          <Toasts />
        </Look>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}

/**
 * The launch screen covers all that is drawn before the way in is known. Nobody would see it, and
 * the first screen would have to wait for it.
 */
function useNeeded(): boolean {
  const [isNeeded, setNeeded] = useState(false);
  useEffect(() => {
    const show = () => setNeeded(true);
    const wait = setTimeout(show, patience);
    void enter().finally(show);
    return () => clearTimeout(wait);
  }, []);
  return isNeeded;
}

/** A launch screen that stays longer gives way to something that moves. */
const patience = 1000;

/**
 * An Android phone whose letters change size draws the app anew, and may take the former one away only
 * after that: it mustn't take the handle of this one along.
 */
function hold(container: NavigationContainerRef<ScreenParams> | null) {
  if (container) navigationRef.current = container;
}

function Screens() {
  const dark = useStore((state) => state.mainReducer.theme === 'black');
  const reported = useRef('');
  const [place] = useState(formerPlace);
  useLayoutEffect(() => leavePlace, []);

  /** Tells crash reports and analytics where the member is. */
  function tellScreen() {
    const route = navigationRef.getCurrentRoute();
    if (!route) return;
    const previous = reported.current;
    reported.current = route.name;
    if (!previous || previous === route.name) return;
    const params = describeParams(route.params);
    crashReports.setScreen(route.name, params);
    reportScreen({ name: route.name, previous, params });
  }

  return (
    <NavigationContainer
      ref={hold}
      theme={dark ? DarkTheme : DefaultTheme}
      initialState={place}
      onReady={tellScreen}
      onStateChange={tellScreen}
    >
      <NavStack />
    </NavigationContainer>
  );
}
