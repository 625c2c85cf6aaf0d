import type { NavigationProp } from '@react-navigation/native';
import {
  StackActions,
  createNavigationContainerRef,
  useNavigation as useStack,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { offer } from '../../platform/offer';
import type { Opening, ScreenName, ScreenParams } from './names';

/** The root navigation handle. Screens use their own: `useNavigation`. */
export const navigationRef = createNavigationContainerRef<ScreenParams>();

export type Navigation = StackNavigationProp<ScreenParams>;

export function useNavigation(): Navigation {
  return useStack<NavigationProp<ScreenParams>>() as unknown as Navigation;
}

/** Puts a screen over the present one. For rows of lists: they need no handle of their own. */
export function pushScreen<Name extends ScreenName>(
  name: Name,
  ...[params]: Opening<ScreenParams[Name]>
): void {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

offer('pushScreen', pushScreen);
