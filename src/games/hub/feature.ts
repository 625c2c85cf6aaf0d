import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    TovreGame: undefined;
  }
}

export default feature({ screens: { TovreGame: screen(() => import('./TovreGame')) } });
