import { chooseRouteGroup, type RouteGroup } from '@/app/routes/chooseRouteGroup'

type Case = [
  version: string | undefined,
  isLoggedIn: boolean | null,
  hasOnboarded: boolean,
  isNameDue: boolean,
  isWaiting: boolean,
  shown: RouteGroup | undefined,
  expected: RouteGroup,
]

test.each<Case>([
  ['v1', false, true, false, false, undefined, 'login'],
  [undefined, true, false, false, true, undefined, 'login'],
  ['v1', null, false, false, false, undefined, 'login'],
  ['v1', true, true, false, true, undefined, 'loggedIn'],
  ['v1', null, true, false, false, undefined, 'loading'],
  ['v2', false, true, false, true, undefined, 'loginNew'],
  ['v2', true, false, true, false, 'loading', 'onboarding'],
  ['v2', true, false, false, false, 'loading', 'loading'],
  ['v2', true, false, true, true, 'loginNew', 'loading'],
  ['v2', true, true, false, true, undefined, 'loggedIn'],
  ['v2', null, true, false, false, undefined, 'loading'],
  ['v2', true, false, false, true, 'onboarding', 'onboarding'],
  ['v2', false, false, true, true, 'onboarding', 'loginNew'],
])(
  'version %s, logged in %s, onboarded %s, name due %s, waiting %s, showing %s: %s',
  (onBoarderingVersion, isLoggedIn, hasOnboarded, isNameDue, isWaiting, shown, expected) => {
    const state = { isLoggedIn, hasOnboarded, isNameDue, isWaiting }
    const inputs = { isUpdateForced: false, onBoarderingVersion, ...state }
    expect(chooseRouteGroup(inputs, shown)).toBe(expected)
    expect(chooseRouteGroup({ ...inputs, isUpdateForced: true }, shown)).toBe('update')
  },
)
