import type { ComponentType } from 'react';

/** How a sheet rises, and where it stands. */
export interface SheetLook {
  position: 'bottom' | 'center';
  animation: 'slideUp' | 'fade';
  /** A touch beside the sheet closes it. */
  dismissOnTouchBack?: boolean;
  /** The information sheet's number: closing it tells the service that it has been seen. */
  popupNumber?: number;
}

export interface Sheet extends SheetLook {
  // Each body has parameters of its own; `openSheet` checks them by the sheet's kind.
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  load: () => Promise<{ default: ComponentType<any> }>;
}

/** Rises from the bottom edge: options, pickers, forms. */
export function bottomSheet(load: Sheet['load'], look?: Partial<SheetLook>): Sheet {
  return { position: 'bottom', animation: 'slideUp', ...look, load };
}

/** Stands in the middle: questions, confirmations, news. */
export function dialog(load: Sheet['load'], look?: Partial<SheetLook>): Sheet {
  return { position: 'center', animation: 'fade', ...look, load };
}
