export type RouteGroup = 'update' | 'login' | 'loginNew' | 'onboarding' | 'loading' | 'loggedIn'

type RouteInputs = {
  isUpdateForced: boolean
  /** From the document `appUpdateConfig`: "v2" selects the sign-in screens named `…New`, any other value the others. */
  onBoarderingVersion: unknown
  /** null if the stored state was damaged. */
  isLoggedIn: boolean | null
  hasOnboarded: boolean | undefined
  /** The customer's record says that there is no name yet. */
  isNameDue: boolean
  /** The sign-in or the customer's record is still on its way. */
  isWaiting: boolean
}

/** Chooses the screens that the customer may see. `shown` is the present group. */
export function chooseRouteGroup(inputs: RouteInputs, shown?: RouteGroup): RouteGroup {
  const { isLoggedIn, hasOnboarded } = inputs
  if (inputs.isUpdateForced) return 'update'
  const isNew = inputs.onBoarderingVersion === 'v2'
  if (isLoggedIn === false) return isNew ? 'loginNew' : 'login'
  if (!isNew && !hasOnboarded) return 'login'
  if (isLoggedIn === null) return 'loading'
  if (hasOnboarded) return 'loggedIn'
  // A fetch may start while the customer types a name. The form must stay then.
  if (shown === 'onboarding') return 'onboarding'
  return inputs.isNameDue && !inputs.isWaiting ? 'onboarding' : 'loading'
}
