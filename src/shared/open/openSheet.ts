import { StackActions } from '@react-navigation/native';
import { createContext, use } from 'react';
import { signal } from '../basics/signal';
import { useStore } from '../state/store';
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

/** The open sheet is asked to close: `closeSheet`. */
export const sheetClosing = signal();

/** For what was asked from a sheet and answers later; the body of one has `useSheet`. */
export const closeSheet = () => sheetClosing.send();

/** The member wants to leave a sheet that stays because its request runs. */
export const sheetHeld = signal();

export interface OpenSheet {
  /** Asks the sheet to close; it stays while a request of its own runs. */
  close: () => void;
  /** Closes it and opens another in its place. */
  replace: <Name extends SheetName>(modalType: Name, ...params: Opening<SheetParams[Name]>) => void;
}

export const SheetContext = createContext<OpenSheet>({ close() {}, replace() {} });

/** For the body of a sheet. `busy` while a request made for it runs. */
export function useSheet(): OpenSheet & { busy: boolean } {
  const busy = useStore((state) => state.mainReducer.isLoadingRequestModal);
  return { ...use(SheetContext), busy };
}
