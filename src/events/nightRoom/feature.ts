import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';
import type { DuelResult, Line, Party, Self } from './records';
import type { RoomEvent } from './room';

declare global {
  interface Screens {
    /** The room that is open while the event of the night runs. */
    ZuzozOdov: undefined;
    /** Two members look for a number, and for each other's Doro; `me` by the id of the room. */
    ZuzozOdovJustPrice: Party & { me: string };
  }
  interface Sheets {
    modalZuzozOdovLaunchDuel: {
      /** By the id of the room. */
      me: string;
      /** The newest line that the member has seen there. */
      newest: number;
      onLaunched: (challenge: Pick<Line, 'type' | 'id' | 'message'>) => void;
    };
    /** `tell`: the room hears what becomes of it. */
    modalZuzozOdovAccept: { challenge: Line; me: Self; tell: (event: RoomEvent) => void };
    modalZuzozOdovDuelResult: { duelResult: DuelResult; won: boolean };
    modalZuzozOdovLeave: Sheets['modalLeavePrevent'];
  }
}

export default feature({
  screens: {
    ZuzozOdov: screen(() => import('./ZuzozOdov'), {
      align: 'system',
      flat: true,
      title: 'Zuzozodov',
      tint: 'white',
      ground: 'rgb(0,0,0)',
    }),
    ZuzozOdovJustPrice: screen(() => import('./justPrice/ZuzozOdovJustPrice'), {
      header: false,
      again: true,
      still: true,
    }),
  },
  sheets: {
    modalZuzozOdovLaunchDuel: bottomSheet(() => import('./sheets/Launch'), { dark: true }),
    modalZuzozOdovAccept: bottomSheet(() => import('./sheets/Accept'), { dark: true }),
    modalZuzozOdovDuelResult: dialog(() => import('./sheets/DuelResult'), { dark: true }),
    modalZuzozOdovLeave: dialog(() => import('../../shared/stack/LeaveQuestion'), { dark: true }),
  },
});
