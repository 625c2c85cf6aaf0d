import { AccessibilityInfo } from 'react-native';

let asked = false;
const keep = (wanted: boolean) => {
  asked = wanted;
};
AccessibilityInfo.isReduceMotionEnabled().then(keep, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', keep);

export function wantsCalm(): boolean {
  return asked;
}

export function calmScreens(): 'fade' | undefined {
  return asked ? 'fade' : undefined;
}
