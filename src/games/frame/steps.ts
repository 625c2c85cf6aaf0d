import { signal } from '../../shared/basics/signal';

/** Where things on a field go next, in cells from its corner, and within how many milliseconds. */
export interface FieldStep {
  over: number;
  places: Readonly<Record<string, { X: number; Y: number }>>;
}

/** What moves hears it by itself: nothing else is drawn anew. */
export const fieldSteps = signal<FieldStep>();

/** Nothing of them has to be drawn anew. */
export const haveOnlyMoved = (before: readonly object[], now: readonly object[]): boolean =>
  withoutPlaces(before) === withoutPlaces(now);

const withoutPlaces = (things: readonly object[]) =>
  JSON.stringify(things, (name, value: unknown) => (name === 'X' || name === 'Y' ? 0 : value));
