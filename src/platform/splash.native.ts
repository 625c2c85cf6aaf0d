import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

// Else it goes with the first thing drawn, which is nothing yet.
void preventAutoHideAsync();
setOptions({ duration: 200, fade: true });

export function hideSplash(): Promise<void> {
  return hideAsync();
}
