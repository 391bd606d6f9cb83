import type {
  CommonNavigationAction,
  NavigationAction,
  NavigationState,
  Router,
} from '@react-navigation/native'

const popsByDefault = (action: NavigationAction): NavigationAction => {
  if (action.type !== 'NAVIGATE') return action
  const { payload } = action as Extract<CommonNavigationAction, { type: 'NAVIGATE' }>
  return { ...action, payload: { ...payload, pop: payload.pop ?? true } }
}

/**
 * For a stack: `navigate` goes back to a screen that is already open and gives it the new parameters. Left alone, the
 * library opens a second copy of it. Where a copy is wanted, `push` makes one.
 */
export const returnToOpenScreens = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) =>
    router.getStateForAction(state, popsByDefault(action) as Action, options),
})
