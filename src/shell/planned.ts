import type { ScreenLook } from '../shared/open/feature';

/** Still to be built: nothing. */
export const plannedScreens = {} satisfies Record<string, ScreenLook>;

export const plannedSheets = [] as const;
