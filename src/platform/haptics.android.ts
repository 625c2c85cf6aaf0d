import { Vibration } from 'react-native';

export function vibrate(rhythm: number | number[]): void {
  Vibration.vibrate(rhythm);
}

export const vibrateOnAndroid = vibrate;
