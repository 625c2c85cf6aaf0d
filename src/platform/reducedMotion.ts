import { AccessibilityInfo } from 'react-native';

let asked = false;
const keep = (wanted: boolean) => {
  asked = wanted;
};
AccessibilityInfo.isReduceMotionEnabled().then(keep, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', keep);

/** The member asked their device for less motion: what would move fades instead. */
export function wantsCalm(): boolean {
  return asked;
}

/** How screens come and go then. */
export function calmScreens(): 'fade' | undefined {
  return asked ? 'fade' : undefined;
}
