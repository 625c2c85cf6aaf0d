import type { Load } from '../shared/open/feature';

/** What a member sees: the tabs, and everything over them. */
export const signedIn: Load = () => import('./MainStack');
