import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';

/** Only Android has a bar below. */
const hasNavigationBar = process.env.EXPO_OS === 'android';

type Signs = 'light' | 'dark';

export function colourSystemBars(_colour: string, above: Signs, below = above): void {
  // The app reaches under the bar, which shows the colour of the screen.
  if (hasNavigationBar) NavigationBar.setStyle(below);
  StatusBar.setBarStyle(`${above}-content`);
}

export function hideNavigationBar(hidden: boolean): void {
  if (hasNavigationBar) NavigationBar.setHidden(hidden);
}

export function hideSystemBars(hidden: boolean): void {
  hideNavigationBar(hidden);
  StatusBar.setHidden(hidden, 'fade');
}
