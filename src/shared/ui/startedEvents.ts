import { sharedValue } from '../basics/sharedValue';
import { perStay } from '../net/session';
import type { PictureName } from './pictures/pictures';

export interface StartedEvent {
  title: string;
  icon: PictureName;
}

/** Events that have begun since the member last heard; the home screen announces them. */
export const startedEvents = perStay(sharedValue<readonly StartedEvent[]>([]));
