import { settings } from '../platform/settings';
import { hasGrade } from '../shared/state/grades';
import type { StoreState } from '../shared/state/store';

/**
 * Whether the member learns that somebody has read their messages: those with a grade alone do, and
 * never of those who run the service or keep it to themselves.
 */
export function seesRead(state: StoreState, idElseUser: string): boolean {
  return (
    hasGrade(state) &&
    idElseUser !== settings.serviceAccountId &&
    !settings.superAdminUsers.includes(idElseUser) &&
    !state.mainReducer.adminPrefInfos.some(
      ({ id_user, seenMsg }) => id_user === idElseUser && !seenMsg,
    )
  );
}
