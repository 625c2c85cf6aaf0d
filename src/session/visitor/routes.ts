import { appStatus } from '../../app/appStatus';

/** The screens of this folder that members open, and what they are opened with. */
export interface VisitorRoutes {
  Tuto: undefined;
}

export const visitorScreens = {
  Tuto: () => import('./Tuto'),
};

/** The screens that need no account. */
export interface VisitorScreens extends Record<string, object | undefined> {
  HomeUnlogged: undefined;
  Register: undefined;
  /** What was typed as a username so far. */
  Forgot: { pseudo: string };
}

/** What stands alone on the screen for a state of the account (`appStatus`). */
export const visitorGates = {
  [appStatus.visitor]: () => import('./VisitorStack'),
  [appStatus.newMember]: () => import('./UserNew'),
};
