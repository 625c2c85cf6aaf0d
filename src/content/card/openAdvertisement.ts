import { StackActions } from '@react-navigation/native';
import { navigationRef } from '../../shared/open/navigation';
import { parseJSON } from '../../shared/net/shapes';
import { added } from '../../shared/open/added';
import type { Opinion } from '../../shared/state/records';

/** Leads to the screen that an advertisement names; nowhere when it can't be made sense of. */
export function openAdvertisement({ goPage, goPageParams }: Opinion): void {
  const params = parseJSON(goPageParams || '{}');
  const screen = Object.hasOwn(added.screens, goPage) && added.screens[goPage];
  if (screen && !screen.staff && typeof params === 'object' && navigationRef.isReady()) {
    navigationRef.dispatch(StackActions.push(goPage, params ?? undefined));
  }
}
