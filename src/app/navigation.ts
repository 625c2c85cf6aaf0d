import type { NavigationProp, RouteProp } from '@react-navigation/native';
import {
  StackActions,
  createNavigationContainerRef,
  useNavigation as useStack,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { RouteName, RouteParams } from './routes';

/** The root navigation handle. Screens use their own: `useNavigation`. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

export type Navigation = StackNavigationProp<RouteParams>;

export function useNavigation(): Navigation {
  return useStack<NavigationProp<RouteParams>>() as unknown as Navigation;
}

/** Puts a screen over the present one. For rows of lists: they need no handle of their own. */
export function pushScreen<Name extends RouteName>(
  name: Name,
  ...[params]: undefined extends RouteParams[Name]
    ? [params?: RouteParams[Name]]
    : [params: RouteParams[Name]]
): void {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

/** What a screen is given: `export default function HashtagsShow({ route }: ScreenProps<'HashtagsShow'>)`. */
export interface ScreenProps<Name extends RouteName> {
  route: RouteProp<RouteParams, Name>;
  navigation: StackNavigationProp<RouteParams, Name>;
}
