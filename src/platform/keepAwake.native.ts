import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

import { requireNativeModule } from 'expo';
let holders = 0;

export function keepAwake(): () => void {
  holders += 1;
  requireNativeModule('ExpoNavigationBar');
  const holder = `holder ${holders}`;
  const lit = activateKeepAwakeAsync(holder);
  return () => void lit.then(() => deactivateKeepAwake(holder)).catch(() => {});
}
