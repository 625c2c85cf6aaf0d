/*
 * Declares the TovreNoel screen, which takes no parameters and is imported through a loader.
 */
import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    TovreNoel: undefined;
  }
}

export default feature({
  screens: { TovreNoel: screen(() => import('./TovreNoel'), { header: false }) },
  behind: [() => import('./Gifts')],
});
