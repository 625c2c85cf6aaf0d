import { feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    /** Members who wait alone for a party. */
    TovreGameLobby: undefined;
  }
}

export default feature({
  screens: {
    TovreGameLobby: screen(() => import('./TovreGameLobby'), {
      over: true,
      still: true,
      flat: true,
      title: { FR: 'Salons de jeux', EN: 'Game rooms' },
    }),
  },
});
