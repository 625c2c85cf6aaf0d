import { isRecording } from './recording';
import { record } from './standIn';

/** Has a screen reader say it. Browsers read by themselves what comes or changes. */
export function announce(text: string, _isUrgent: boolean): void {
  if (!isRecording()) record('announced', text);
}
