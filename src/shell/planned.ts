import type { ScreenLook } from '../shared/open/feature';

/**
 * What others already lead to and nobody has built yet; it shows "Bientôt disponible", and
 * `npm run unbuilt` lists it. Whoever builds one takes its row into the `feature.ts` that adds it.
 */
export const plannedScreens = {} satisfies Record<string, ScreenLook>;

export const plannedSheets = [] as const;

declare global {
  interface PlannedScreens extends Record<keyof typeof plannedScreens, object | undefined> {}
  interface PlannedSheets extends Record<(typeof plannedSheets)[number], object | undefined> {}
}
