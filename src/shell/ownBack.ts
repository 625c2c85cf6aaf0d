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
 * A screen goes back from itself alone. When an answer that closes it comes after it has been left,
 * what is open by then stays.
 */
export function ownBack<Action extends NavigationAction>(
  router: StackRouter<Action>,
): Partial<StackRouter<Action>> {
  return {
    getStateForAction(state, action, options) {
      if (action.type !== 'GO_BACK' || !action.source) {
        return router.getStateForAction(state, action, options);
      }
      const isOpen = state.routes.some(({ key }) => key === action.source);
      return isOpen
        ? router.getStateForAction(state, { ...action, target: state.key }, options)
        : state;
    },
  };
}
