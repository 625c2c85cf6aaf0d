import { openLink } from './browser';
import { settings } from './settings';

/** Opens the app's own page in the phone's store, where members update and rate it. */
export function openStorePage(): Promise<boolean> {
  return openLink(settings.storePage);
}
