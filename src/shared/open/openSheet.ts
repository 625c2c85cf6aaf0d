import { StackActions } from '@react-navigation/native';
import { createContext, use } from 'react';
import type { Opening, SheetName, SheetParams } from './names';
import { navigationRef } from './navigation';

/** Opens a sheet over whatever is on screen; each opening is a sheet of its own. */
export function openSheet<Name extends SheetName>(
  modalType: Name,
  ...[params]: Opening<SheetParams[Name]>
): void {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(StackActions.push('Modal', { modalType, params }));
  }
}

export interface OpenSheet {
  /** The member goes back: it closes, or gives its request up once that has taken too long. */
  close: () => void;
  /** Closes it and opens another in its place. */
  replace: <Name extends SheetName>(modalType: Name, ...params: Opening<SheetParams[Name]>) => void;
  /** For what comes to its end by itself. */
  leave: () => void;
  /** It stays until the result is called; `giveUp` ends sooner what the member won't wait for. */
  hold: (giveUp?: () => void) => () => void;
}

/** Those on screen, the topmost last. */
export const openSheets: OpenSheet[] = [];

/** For who isn't in the sheet, which has `useSheet`. One whose request runs stays. */
export const closeSheet = () => openSheets.at(-1)?.leave();

export const SheetContext = createContext<(OpenSheet & { busy: boolean }) | null>(null);

const none = { close() {}, leave() {}, replace() {}, hold: () => () => {}, busy: false };

/** For the body of a sheet. `busy` while a request made for it runs. */
export function useSheet() {
  const sheet = use(SheetContext) ?? none;
  /** For what leads on from it: it is gone by then. */
  const closeThen = (act: () => void) => () => {
    sheet.close();
    act();
  };
  return { ...sheet, closeThen };
}
