/** The screens of this folder, and what they are opened with. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface StartRoutes {}

export const startScreens = {};

/** What stands alone on the screen for a state of the account (`appStatus`). */
export const startGates = {
  [-1]: () => import('./WindowMaintenance'),
  2: () => import('./Update'),
  5: () => import('./UserVerification'),
  6: () => import('./TermsUpdated'),
  7: () => import('./AgeRequired'),
  8: () => import('./PseudoRequired'),
  9: () => import('./PasswordUpdate'),
};
