/*
 * Signs a returning customer in once, then opens screen after screen in that one running app. The
 * tests share the store, the navigator and the played company, so what one changes there can reach
 * the next; only the stack is popped back to Home's container after each. For a route, its entry
 * in `VISITS` prepares the data and returns the parameters, what to wait for and sometimes further
 * steps.
 */
import { StackActions } from '@react-navigation/native'
import { act } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames, type RouteName } from '@/core/navigation/routeNames'
import { setAppRated } from '@/features/home/review/appRatingSlice'
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import { company } from './phone/company'
import { askForCode, press, see, settle, startApp, typeCode } from './phone/steps'
import { throughHelp } from './throughHelp'
import { TABS, VISITS } from './visits'

const ELSEWHERE: RouteName[] = [
  // Screens before the sign-in, and screens that are only tabs.
  ...(['Login', 'Signup', 'Otp', 'OnBoarding', 'Loading', 'Home', 'Records'] as const),
  // Names without a screen.
  ...(['AddressMapOld', 'AddressSearchPage', 'AddFamilyMemberScreen'] as const),
  ...(['FamilyDoctors', 'KezReportScreen'] as const),
]
const ROUTES = Object.values(RouteNames).filter(name => !ELSEWHERE.includes(name))

beforeAll(async () => {
  await startApp()
  // Otherwise the question about her last order would lie over Home at each return.
  mainStore.dispatch(setAppRated(true))
  await askForCode(KNOWN_NUMBERS.returning)
  await typeCode(KNOWN_NUMBERS.returning)
  await see('Checkups')
  await settle()
})

afterEach(async () => {
  await act(async () => navigationRef.dispatch(StackActions.popTo(RouteNames.HOME_CONTAINER)))
  await settle()
})

// Works both ways: a screen that the navigator has but `ROUTES` lacks fails it, and so does a name
// in `ROUTES` without a screen. Both lists are sorted, so their order doesn't matter.
test('no route is left out', () => {
  expect([...navigationRef.getRootState()!.routeNames].sort()).toEqual([...ROUTES].sort())
})

test.each(Object.entries(TABS))('the tab %s', async (name, shows) => {
  await press(name, 'tab')
  await see(shows)
  await settle()
})

test('help with ordering', throughHelp)

test.each(ROUTES)('%s', async name => {
  const customer = company.customers.get(KNOWN_NUMBERS.returning)!
  const visit = VISITS[name]
  // Thrown inside the test, so a route without a visit fails under its own name and the others
  // still run.
  if (!visit) throw new Error('The walk has no visit to this screen.')
  const { params, shows, goOn } = await visit({ company, customer, store: mainStore })
  // Uses `push`: some names are also tabs, and `navigate` would only choose the tab.
  await act(async () => navigationRef.dispatch(StackActions.push(name, params)))
  await (typeof shows === 'function' ? shows() : see(shows))
  await goOn?.()
  await settle()
})
