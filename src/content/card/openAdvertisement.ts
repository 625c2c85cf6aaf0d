import { StackActions } from '@react-navigation/native';
import { navigationRef } from '../../app/navigation';
import { parseJSON } from '../../app/net/shapes';
import type { Opinion } from '../../app/store/records';

/** Screens for staff, who come in by their own door. */
const closed = /admin|^(Panel|Permissions|Servicing|Economy|Logs|User[A-Z]|Reports)/i;
const open = /^User(FriendsAdd|Interest|Badges|Hats)$/;

/** Leads to the screen that an advertisement names; to none when it can't be made sense of. */
export function openAdvertisement({ goPage, goPageParams }: Opinion): void {
  const names = navigationRef.getRootState()?.routeNames ?? [];
  const params = parseJSON(goPageParams || '{}');
  const known = names.includes(goPage as never) && (!closed.test(goPage) || open.test(goPage));
  if (known && typeof params === 'object') {
    navigationRef.dispatch(StackActions.push(goPage, params ?? undefined));
  }
}
