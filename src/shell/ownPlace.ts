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
 * A screen gives up its own place alone: to go back, or for another screen. One that leads to the tabs
 * takes along all that it lies on. When the answer that leads on comes late, what has been opened
 * meanwhile stays.
 */
export function ownPlace<Action extends NavigationAction>(
  router: StackRouter<Action>,
): Partial<StackRouter<Action>> {
  return {
    getStateForAction(state, action, options) {
      const place = state.routes.findIndex(({ key }) => key === action.source);
      const own = { ...action, target: state.key };
      if (action.type === 'POP_TO_TOP' && place > 0) {
        const pop = { ...own, type: 'POP', payload: { count: place } };
        return router.getStateForAction(state, pop, options);
      }
      if (!['GO_BACK', 'REPLACE'].includes(action.type) || !action.source) {
        return router.getStateForAction(state, action, options);
      }
      return place < 0 ? state : router.getStateForAction(state, own, options);
    },
  };
}
