import { AccessibilityInfo } from 'react-native';
import { isRecording } from './recording';

/** What isn't urgent waits until an iPhone has read out what it is at; Android sees to that itself. */
export function announce(text: string, isUrgent: boolean): void {
  if (isRecording()) return;
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: !isUrgent });
}
