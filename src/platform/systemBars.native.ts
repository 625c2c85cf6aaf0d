import { requireNativeModule } from 'expo';
import { StatusBar } from 'react-native';

type Signs = 'light' | 'dark';

/**
 * Only Android has a bar below. Its package says nothing again that it has said before, though a phone
 * whose letter size or language changes begins with a new bar.
 */
const barBelow =
  process.env.EXPO_OS === 'android'
    ? requireNativeModule<{
        setStyle(signs: Signs): Promise<void>;
        setHidden(hidden: boolean): Promise<void>;
      }>('ExpoNavigationBar')
    : null;

/** It is refused while the app is on no screen. */
const ignore = () => {};

export function colourSystemBars(_colour: string, above: Signs, below = above): void {
  // The app reaches under the bar, which shows the colour of the screen.
  barBelow?.setStyle(below).catch(ignore);
  StatusBar.setBarStyle(`${above}-content`);
}

export function hideNavigationBar(hidden: boolean): void {
  barBelow?.setHidden(hidden).catch(ignore);
}

export function hideSystemBars(hidden: boolean): void {
  hideNavigationBar(hidden);
  StatusBar.setHidden(hidden, 'fade');
}
