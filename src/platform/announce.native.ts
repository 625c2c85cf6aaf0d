import { AccessibilityInfo } from 'react-native';

/** What isn't urgent waits until an iPhone has read out what it is at; Android sees to that itself. */
export function announce(text: string, isUrgent: boolean): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: !isUrgent });
}
