import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    Favorites: undefined;
  }
}

export default feature({
  screens: {
    Favorites: screen(() => import('./Favorites'), {
      flat: true,
      title: { FR: 'Mes favoris', EN: 'My favourites' },
    }),
  },
});
