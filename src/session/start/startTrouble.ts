import { sharedValue } from '../../shared/basics/sharedValue';

/** True while the service doesn't answer and the app can't open. */
export const startTrouble = sharedValue(false);
