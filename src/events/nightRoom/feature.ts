import type { Media } from '../../platform/media.types';
import { bottomSheet, dialog, feature, screen } from '../../shared/open/feature';
import type { DataSong } from '../../shared/state/records';
import type { DuelResult, Line, Party } from './records';

declare global {
  interface Screens {
    /** The room that is open while the event of the night runs. */
    ZuzozOdov: undefined;
    /** Two members look for a number, and for each other's Doro; `me` by the id of the room. */
    ZuzozOdovJustPrice: Party & { me: string };
  }
  interface Sheets {
    modalZuzozOdovLaunchDuel: {
      onLaunched: (challenge: Pick<Line, 'type' | 'id' | 'message'>) => void;
    };
    /** `onGone`: somebody else was faster. */
    modalZuzozOdovAcceptDuel: {
      duelInfo: Line;
      onResult: (result: DuelResult) => void;
      onGone: () => void;
    };
    modalZuzozOdovDuelResult: { duelResult: DuelResult; won: boolean };
    modalZuzozOdovAcceptJustPrice: {
      duelJustPrice: Line;
      onAccepted: () => void;
      onGone: () => void;
    };
    modalZuzozOdovPhoto: { media: Media; onSend: (media: Media) => void };
    modalZuzozOdovSong: { onPick: (song: DataSong) => void };
    modalZuzozOdovLeave: { leave: () => void };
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
    modalZuzozOdovAcceptDuel: bottomSheet(() => import('./sheets/AcceptDuel'), { dark: true }),
    modalZuzozOdovDuelResult: dialog(() => import('./sheets/DuelResult'), { dark: true }),
    modalZuzozOdovAcceptJustPrice: bottomSheet(() => import('./sheets/AcceptJustPrice'), {
      dark: true,
    }),
    modalZuzozOdovPhoto: bottomSheet(() => import('./sheets/Photo'), { dark: true }),
    modalZuzozOdovSong: bottomSheet(() => import('./sheets/Song'), { dark: true }),
    modalZuzozOdovLeave: dialog(() => import('./sheets/Leave'), { dark: true }),
  },
});
