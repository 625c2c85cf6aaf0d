import type { Load } from '../shared/open/feature';

/** What a member sees: the tabs, and everything over them. */
export const signedIn: Load = () => import('./MainStack');

/** The same, with what staff alone can open. */
export const signedInAsStaff: Load = async () => {
  const [stack] = await Promise.all([signedIn(), import('./staffFeatures')]);
  return stack;
};
