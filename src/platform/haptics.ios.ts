import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** An iPhone knows taps of three strengths, no lengths. */
export function vibrate(rhythm: number | number[]): void {
  const steps = typeof rhythm === 'number' ? [0, rhythm] : rhythm;
  let time = 0;
  steps.forEach((length, index) => {
    if (index % 2) setTimeout(() => void impactAsync(strength(length)), time);
    time += length;
  });
}

export function vibrateOnAndroid(): void {}

function strength(length: number): ImpactFeedbackStyle {
  if (length <= 35) return ImpactFeedbackStyle.Light;
  return length < 100 ? ImpactFeedbackStyle.Medium : ImpactFeedbackStyle.Heavy;
}
