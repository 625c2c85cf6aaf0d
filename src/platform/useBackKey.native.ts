import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

export function useBackKey(goBack: () => boolean | void, active = true): void {
  const pressed = useEffectEvent(() => goBack() !== false);
  useEffect(() => {
    if (!active) return;
    const presses = BackHandler.addEventListener('hardwareBackPress', () => pressed());
    return () => presses.remove();
  }, [active]);
}
