import { pushScreen } from '../open/navigation';
import type { UserLook } from '../state/records';

/** The crowns of the contest lead to it; any other mark belongs to the picture below. */
export const crownAction = ({ isMiss, isMister }: Partial<UserLook>) =>
  isMiss || isMister ? () => () => pushScreen('MissMisterHome') : undefined;
