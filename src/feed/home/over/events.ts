import { sharedValue } from '../../../shared/basics/sharedValue';
import { perStay } from '../../../shared/net/session';
import type { Read } from '../../../shared/net/shapes';
import { flag, number } from '../../../shared/net/shapes';
import type { StoreAction, StoreState } from '../../../shared/state/store';
import { dispatch, getState } from '../../../shared/state/store';
import { newsOf } from '../../../shared/state/told';
import type { PictureName } from '../../../shared/ui/pictures/pictures';

export const EventFlags = newsOf({
  zuzozOdovStatus: flag,
  razareroStatus: flag,
  dezarodaderStatus: flag,
  vuzidirizoStatus: number,
  BlindTestStatus: flag,
  VEROZStatus: flag,
});
type EventFlags = Read<typeof EventFlags>;

export interface StartedEvent {
  title: string;
  icon: PictureName;
}

/** Those that have begun since the member last heard, until they have been announced. */
export const startedEvents = perStay(sharedValue<readonly StartedEvent[]>([]));

export function followEvents(now: EventFlags): void {
  const { actions, started } = eventChanges(getState().mainReducer, now);
  actions.forEach(dispatch);
  if (started.length) startedEvents.set(started);
}

const events = [
  ['zuzozOdovStatus', 'SET_ZUZOZODOV_STATUS', 'ZuzozOdov', 'zuzozodovLogo'],
  ['razareroStatus', 'SET_RAZARERO_STATUS', 'RazaRero', 'razaRero'],
  ['dezarodaderStatus', 'SET_DEZARODADER_STATUS', 'DezarODader', 'dezarODaderColored'],
  ['vuzidirizoStatus', 'SET_VUZIDIRIZO_STATUS', 'VuzidIrizo', 'vuzidirizo'],
  ['BlindTestStatus', 'SET_BLINDTEST_STATUS', 'Blind Test', 'blindtest'],
  ['VEROZStatus', 'SET_VEROZ_STATUS', 'Veroz', 'verozNoOutline'],
] as const satisfies readonly (readonly [
  keyof EventFlags,
  StoreAction['type'],
  string,
  PictureName,
])[];

/** The photo contest has phases: it is open in 2 and 3. */
const runs = (status: boolean | number | null) => status === true || Number(status) >= 2;

/** What changes in the store, and which events are worth announcing. */
export function eventChanges(known: StoreState['mainReducer'], now: EventFlags) {
  const changed = events.filter(([flag]) => {
    const status = now[flag];
    return status !== null && status !== known[flag] && (runs(status) || runs(known[flag]));
  });
  return {
    actions: changed.map(([flag, type]) => ({ type, value: now[flag] }) as StoreAction),
    started: changed
      .filter(([flag]) => runs(now[flag]))
      .map(([, , title, icon]): StartedEvent => ({ title, icon })),
  };
}
