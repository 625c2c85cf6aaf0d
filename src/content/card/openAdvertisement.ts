import { StackActions } from '@react-navigation/native';
import { navigationRef } from '../../app/navigation';
import { parseJSON } from '../../app/net/shapes';
import { routeLooks, staffRouteLooks } from '../../app/routeLooks';
import type { Opinion } from '../../app/store/records';

/** Leads to the screen that an advertisement names; nowhere when it can't be made sense of. */
export function openAdvertisement({ goPage, goPageParams }: Opinion): void {
  const params = parseJSON(goPageParams || '{}');
  const known = Object.hasOwn(routeLooks, goPage) && !Object.hasOwn(staffRouteLooks, goPage);
  if (known && typeof params === 'object' && navigationRef.isReady()) {
    navigationRef.dispatch(StackActions.push(goPage, params ?? undefined));
  }
}
