import type {
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
} from '@react-navigation/native';
import { isUnfinished } from '../shared/open/useLeaveGuard';

type StackRouter<Action extends NavigationAction> = Router<
  StackNavigationState<ParamListBase>,
  Action
>;

/**
 * A screen gives up its own place alone: to go back, or for another screen. One that leads to the tabs
 * takes along all that it lies on but what the member hasn't finished. When the answer that leads on
 * comes late, what has been opened meanwhile stays.
 */
export function ownPlace<Action extends NavigationAction>(
  router: StackRouter<Action>,
): Partial<StackRouter<Action>> {
  return {
    getStateForAction(state, action, options) {
      const place = state.routes.findIndex(({ key }) => key === action.source);
      if (action.type === 'POP_TO_TOP') {
        const last = place > 0 ? place : state.index;
        const routes = state.routes.filter(
          (each, at) => at === 0 || at > last || isUnfinished(each),
        );
        return { ...state, routes, index: routes.length - 1 };
      }
      if (!['GO_BACK', 'REPLACE'].includes(action.type) || !action.source) {
        return router.getStateForAction(state, action, options);
      }
      const own = { ...action, target: state.key };
      return place < 0 ? state : router.getStateForAction(state, own, options);
    },
  };
}
