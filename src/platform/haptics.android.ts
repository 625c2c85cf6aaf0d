import { Vibration } from 'react-native';

export function vibrate(rhythm: number | number[]): void {
  Vibration.vibrate(rhythm);
}

export function vibrateOnAndroid(rhythm: number | number[]): void {
  vibrate(rhythm);
}
