import { layers, useLayer } from './browserBack';

/**
 * What the phone's back button does while this is on screen and `active`; here the Escape key and the
 * browser's own button. The topmost alone hears it, unless it answers false: then the one below does.
 */
export function useBackKey(goBack: () => boolean | void, active = true): void {
  useLayer(layers, Number(active), () => goBack() !== false);
}
