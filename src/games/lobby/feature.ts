import { feature, screen } from '../../shared/open/feature';
import type { LobbyParams } from './lobby';

declare global {
  interface Screens {
    /** Where friends gather before a party. */
    TovreGameInvit: LobbyParams;
  }
}

export default feature({
  screens: {
    TovreGameInvit: screen(() => import('./TovreGameInvit'), {
      clear: true,
      title: { FR: 'Invitations de jeu', EN: 'Game invitations' },
    }),
  },
});
