import { Vibration } from 'react-native';

export function vibrate(rhythm: number | number[]): void {
  Vibration.vibrate(rhythm);
}

export function vibrateOnAndroid(milliseconds: number): void {
  vibrate(milliseconds);
}
