import { CommonActions, StackActions } from '@react-navigation/native';
import { navigationRef } from '../shared/open/navigation';
import type { Destination } from './destination';

export function go({ route, params, anew, renews }: Destination): void {
  if (!navigationRef.isReady()) return;
  if (renews && navigationRef.getCurrentRoute()?.name === route) {
    return navigationRef.dispatch(StackActions.replace(route, params));
  }
  // The tabs are there once, below all screens, with all that goes on behind them.
  const pop = route === 'TabsStack';
  navigationRef.dispatch(
    anew ? StackActions.push(route, params) : CommonActions.navigate(route, params, { pop }),
  );
}
