import { appStatus } from '../../app/appStatus';

/** The screens of this folder, and what they are opened with. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface StartRoutes {}

export const startScreens = {};

/** What stands alone on the screen for a state of the account (`appStatus`). */
export const startGates = {
  [appStatus.maintenance]: () => import('./WindowMaintenance'),
  [appStatus.outdated]: () => import('./Update'),
  [appStatus.toVerify]: () => import('./UserVerification'),
  [appStatus.newTerms]: () => import('./TermsUpdated'),
  [appStatus.noBirthdate]: () => import('./AgeRequired'),
  [appStatus.noUsername]: () => import('./PseudoRequired'),
  [appStatus.oldPassword]: () => import('./PasswordUpdate'),
};
