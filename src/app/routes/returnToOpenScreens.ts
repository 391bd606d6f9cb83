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

/** The second of two quick presses on "back" comes from a screen that has gone, and isn't meant for the one below. */
const isBackFromGone = (state: NavigationState, { type, source }: NavigationAction) =>
  type === 'GO_BACK' && source !== undefined && !holds(state, source)

/**
 * For a stack: `navigate` goes back to a screen that is already open and gives it the new parameters. Left alone, the
 * library opens a second copy of it. Where a copy is wanted, `push` makes one. And a screen goes back once.
 */
export const returnToOpenScreens = <State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction: (state, action, options) =>
    isBackFromGone(state, action)
      ? state
      : router.getStateForAction(state, popsByDefault(action) as Action, options),
})
