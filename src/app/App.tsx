/*
 * Mounts the app: safe area, keyboard and store wrap the navigation tree, with pictures, dialogs
 * and toasts beside it. Those three sit outside `NavigationContainer`, so they outlive a change of
 * screen but can't use its hooks. The container calls `tellScreen` when ready and after each state
 * change, and a ref carries the last route name between the calls.
 */
import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { reportScreen } from '../platform/analytics';
import { crashReports } from '../platform/crashReports';
import { KeyboardProvider } from './ui/KeyboardSpace';
import { Dialogs } from './ui/Dialog';
import { Pictures } from './ui/Pictures';
import { Toasts } from './ui/Toast';
import { describeParams } from './describeParams';
import { navigationRef } from './navigation';
import { NavStack } from './NavStack';
import { store, useStore } from './store/store';

export function App() {
  return (
    <SafeAreaProvider>
      <KeyboardProvider>
        <Provider store={store}>
          <Screens />
          <Pictures />
          <Dialogs />
          <Toasts />
        </Provider>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}

function Screens() {
  const dark = useStore((state) => state.mainReducer.theme === 'black');
  // A ref, not state: noting a new name mustn't draw the navigation again.
  const reported = useRef('');

  /** Tells crash reports and analytics where the member is. */
  function tellScreen() {
    const route = navigationRef.getCurrentRoute();
    if (!route) return;
    const previous = reported.current;
    reported.current = route.name;
    // The name is stored before this check, so the first route only sets the starting point. Home,
    // Home, Chat gives one report: Chat, with previous Home.
    if (!previous || previous === route.name) return;
    const params = describeParams(route.params);
    crashReports.setScreen(route.name, params);
    reportScreen({ name: route.name, previous, params });
  }

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={dark ? DarkTheme : DefaultTheme}
      documentTitle={{ enabled: false }}
      onReady={tellScreen}
      onStateChange={tellScreen}
    >
      <NavStack />
    </NavigationContainer>
  );
}
