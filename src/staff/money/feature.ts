import type { Load } from '../../shared/open/feature';
import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Economy: undefined;
    UserGigs: undefined;
    UserGigsHistory: { idUser: string; pseudoUser: string };
    UserGradesHistory: { idUser: string; pseudoUser: string };
    UserPremium: undefined;
  }
}

const page = (title: string, load: Load) => screen(load, { flat: true, staff: true, title });

/** What members pay, win and hold. */
export default feature({
  screens: {
    Economy: page('Economie', () => import('./Economy')),
    UserGigs: page('Gestion des Doro', () => import('./UserGigs')),
    UserGigsHistory: page('', () => import('./UserGigsHistory')),
    UserGradesHistory: page('', () => import('./UserGradesHistory')),
    UserPremium: page('Grades', () => import('./UserPremium')),
  },
});
