import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let holders = 0;

export function keepAwake(): () => void {
  holders += 1;
  const holder = `holder ${holders}`;
  // Android has no screen to light while the app is in the background.
  const lit = activateKeepAwakeAsync(holder).catch(() => {});
  return () => void lit.then(() => deactivateKeepAwake(holder)).catch(() => {});
}
