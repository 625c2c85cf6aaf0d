import { bottomSheet, feature, screen } from '../shared/open/feature';
import type { LiveMessage, LiveUser, RoomInfo } from '../shared/state/live';

declare global {
  interface Screens {
    /** `create`: 1 opens the form for a new room. */
    TovreLiveLobby: { create?: 1 } | undefined;
    /** The room that the member is in. `fromGameOpened`: it lies over a game that goes on. */
    TovreLiveRoom: { fromGameOpened?: boolean } | undefined;
    /** Before a private room. */
    TovreLiveWaiting: { roomInfo: RoomInfo };
  }
  interface Sheets {
    modalLiveCreate: undefined;
    modalWelcomeLive: undefined;
    /** Somebody in the room, or what they wrote there. */
    modalOptionsLive: { user: LiveUser } | { message: LiveMessage };
    modalAdminLive: undefined;
    modalMsgAdminLive: undefined;
    modalLiveExtras: undefined;
    modalLiveGames: undefined;
    modalLiveCreatePoll: undefined;
  }
}

export default feature({
  behind: [() => import('./Behind')],
  screens: {
    TovreLiveLobby: screen(() => import('./lobby/TovreLiveLobby'), {
      flat: true,
      title: 'TovreLive - Lobby',
    }),
    TovreLiveRoom: screen(() => import('./room/TovreLiveRoom'), { header: false, again: true }),
    TovreLiveWaiting: screen(() => import('./lobby/TovreLiveWaiting'), { header: false }),
  },
  sheets: {
    modalLiveCreate: bottomSheet(() => import('./lobby/Create')),
    modalWelcomeLive: bottomSheet(() => import('./lobby/Welcome')),
    modalOptionsLive: bottomSheet(() => import('./sheets/Options')),
    modalAdminLive: bottomSheet(() => import('./sheets/Staff')),
    modalMsgAdminLive: bottomSheet(() => import('./sheets/End')),
    modalLiveExtras: bottomSheet(() => import('./sheets/Extras')),
    modalLiveGames: bottomSheet(() => import('./sheets/Games')),
    modalLiveCreatePoll: bottomSheet(() => import('./sheets/CreatePoll')),
  },
});
