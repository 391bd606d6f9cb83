/*
 * Checks the choice of route group as a table, with each row run twice: once as it stands and once
 * with a forced update.
 */
import { chooseRouteGroup, type RouteGroup } from '@/app/chooseRouteGroup'

type Case = [
  version: string | undefined,
  isLoggedIn: boolean | undefined,
  hasOnboarded: boolean,
  isWaiting: boolean,
  shown: RouteGroup | undefined,
  expected: RouteGroup,
]

// The group on screen can decide: version 'v2', logged in, not onboarded and waiting gives
// 'loading' after 'loginNew', but 'onboarding' stays. An unknown login gives 'loading' if the
// customer has onboarded; with 'v1' and no onboarding it gives 'login'.
test.each<Case>([
  ['v1', false, true, false, undefined, 'login'],
  [undefined, true, false, true, undefined, 'login'],
  ['v1', undefined, false, false, undefined, 'login'],
  ['v1', true, true, true, undefined, 'loggedIn'],
  ['v1', undefined, true, false, undefined, 'loading'],
  ['v2', false, true, true, undefined, 'loginNew'],
  ['v2', true, false, false, 'loading', 'onboarding'],
  ['v2', true, false, true, 'loginNew', 'loading'],
  ['v2', true, true, true, undefined, 'loggedIn'],
  ['v2', undefined, true, false, undefined, 'loading'],
  ['v2', true, false, true, 'onboarding', 'onboarding'],
  ['v2', false, false, true, 'onboarding', 'loginNew'],
])(
  'version %s, logged in %s, onboarded %s, waiting %s, showing %s: %s',
  (onBoarderingVersion, isLoggedIn, hasOnboarded, isWaiting, shown, expected) => {
    const inputs = { isUpdateForced: false, onBoarderingVersion, isLoggedIn, hasOnboarded, isWaiting }
    expect(chooseRouteGroup(inputs, shown)).toBe(expected)
    // A forced update wins over every row, whatever is shown.
    expect(chooseRouteGroup({ ...inputs, isUpdateForced: true }, shown)).toBe('update')
  },
)
