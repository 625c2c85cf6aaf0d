import type {
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
} from '@react-navigation/native';

type StackRouter<Action extends NavigationAction> = Router<
  StackNavigationState<ParamListBase>,
  Action
>;

/**
 * A screen gives up its own place alone: to go back, or for another screen. When the answer that leads
 * on comes after it has been left, what is open by then stays.
 */
export function ownPlace<Action extends NavigationAction>(
  router: StackRouter<Action>,
): Partial<StackRouter<Action>> {
  return {
    getStateForAction(state, action, options) {
      if (!['GO_BACK', 'REPLACE'].includes(action.type) || !action.source) {
        return router.getStateForAction(state, action, options);
      }
      const isOpen = state.routes.some(({ key }) => key === action.source);
      return isOpen
        ? router.getStateForAction(state, { ...action, target: state.key }, options)
        : state;
    },
  };
}
