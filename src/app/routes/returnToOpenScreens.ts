import type {
  CommonNavigationAction,
  NavigationAction,
  NavigationState,
  PartialState,
  Router,
} from '@react-navigation/native'

const popsByDefault = (action: NavigationAction): NavigationAction => {
  if (action.type !== 'NAVIGATE') return action
  const { payload } = action as Extract<CommonNavigationAction, { type: 'NAVIGATE' }>
  return { ...action, payload: { ...payload, pop: payload.pop ?? true } }
}

const holds = ({ routes }: NavigationState | PartialState<NavigationState>, key: string): boolean =>
  routes.some(route => route.key === key || (route.state !== undefined && holds(route.state, key)))

/**
 * After two quick presses on "back", the second one comes from a screen that has gone. It must not close the screen
 * below.
 */
const isBackFromGone = (state: NavigationState, { type, source }: NavigationAction) =>
  type === 'GO_BACK' && source !== undefined && !holds(state, source)

/**
 * For a stack. If a screen is already open, `navigate` goes back to it and gives it the new parameters. By default the
 * library would open a second copy. Going back suits steps that the customer passes again. Where they only look deeper
 * for a moment, use `{ pop: false }`, so that "Back" leads to where they were. Also, a screen can go back only once.
 */
export const returnToOpenScreens = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) =>
    isBackFromGone(state, action)
      ? state
      : router.getStateForAction(state, popsByDefault(action) as Action, options),
})
