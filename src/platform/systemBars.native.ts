import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';

export function colourSystemBars(_colour: string, signs: 'light' | 'dark'): void {
  // The app reaches under the bar, which shows the colour of the screen.
  NavigationBar.setStyle(signs);
  StatusBar.setBarStyle(`${signs}-content`);
}

export function hideSystemBars(hidden: boolean): void {
  NavigationBar.setHidden(hidden);
  StatusBar.setHidden(hidden, 'fade');
}
