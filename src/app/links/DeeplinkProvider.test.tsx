/*
 * Runs the real link provider and link reducer in a small app with two screens, and checks when a
 * stored link is opened. A test sends a link or a sign-in to the store, lets the home page ask for
 * the link, and then reads the navigator's routes.
 */
import { NavigationContainer } from '@react-navigation/native'
import { configureStore } from '@reduxjs/toolkit'
import { act, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { useDeeplinking } from '@/analytics/deeplinks/DeeplinkContext'
import { deeplinkingReducer, handleDeeplinkData } from '@/analytics/deeplinks/deeplinkingSlice'
import { DeeplinkProvider } from '@/app/links/DeeplinkProvider'
import { RootStack } from '@/app/routes/rootStack'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { links } from '@/platform/device/other-apps/links'

const SIGNED_OUT = { isLoggedIn: false, has_onboarded: false }
const SIGNED_IN = { isLoggedIn: true, has_onboarded: true }
const PRODUCT_LINK = { ROUTE: 'product-page', ACTION: 'navigate', type: 'test', productId: '40' }

/**
 * Stands in for the real login state. It starts signed out, and only the action 'sign in' changes
 * it.
 */
const auth = (state = SIGNED_OUT, action: { type: string }) => (action.type === 'sign in' ? SIGNED_IN : state)

/** The home page calls `ask` each time it is seen. */
const homePage = { ask: () => {} }

function Home() {
  const { navigateToDeepLink } = useDeeplinking()
  // Keeps `ask` on the newest function, as the callback may change with the state. `void` is
  // needed because `Object.assign` returns an object, and an effect may return only a cleanup
  // function or nothing.
  useEffect(() => void Object.assign(homePage, { ask: navigateToDeepLink }), [navigateToDeepLink])
  return <Text>Home</Text>
}

const Product = () => <Text>Product</Text>

async function start() {
  const store = configureStore({
    reducer: { auth, deeplinking: deeplinkingReducer },
    middleware: given => given({ serializableCheck: false }),
  })
  render(
    <Provider store={store}>
      <DeeplinkProvider>
        <NavigationContainer ref={navigationRef}>
          <RootStack.Navigator>
            <RootStack.Screen name={RouteNames.HOME_CONTAINER} component={Home} />
            <RootStack.Screen name={RouteNames.PRODUCT_DETAIL} component={Product} />
          </RootStack.Navigator>
        </NavigationContainer>
      </DeeplinkProvider>
    </Provider>,
  )
  // The async `act` also waits for promises that the action sets off, such as the answer of
  // `canOpen`.
  const send = (action: { type: string }) => act(async () => void store.dispatch(action))
  // The names run from the bottom of the stack to the top, so a page that was opened twice would
  // appear twice.
  const routes = () => navigationRef.getRootState()?.routes.map(({ name }) => name)
  return { store, send, routes }
}

beforeEach(() => jest.spyOn(links, 'canOpen').mockResolvedValue(true))

test('a link waits for the sign-in and then opens once, however many ask for it', async () => {
  const { store, send, routes } = await start()
  await send(handleDeeplinkData(PRODUCT_LINK))
  expect(screen.getByText('Home')).toBeVisible()

  // Sign-in and request share one `act`, so the home page asks before the work set off by the
  // sign-in has finished. The request below comes after the link has been opened. Neither may add
  // a second product page.
  await act(async () => {
    store.dispatch({ type: 'sign in' })
    homePage.ask()
  })
  await act(async () => homePage.ask())
  expect(routes()).toEqual([RouteNames.HOME_CONTAINER, RouteNames.PRODUCT_DETAIL])
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ type: 'test', productId: '40' })
  // An opened link must leave the store, or a later visit to the home page could open it again.
  expect(store.getState().deeplinking.activeDeeplink).toBeNull()
})

test('a link that the system does not know stays, until it does', async () => {
  const { send, routes } = await start()
  // Only the next call answers false; later calls fall back to the true set before each test.
  jest.spyOn(links, 'canOpen').mockResolvedValueOnce(false)
  await send({ type: 'sign in' })
  // The customer is already signed in, so the link is tried as soon as it arrives and meets the
  // false answer.
  await send(handleDeeplinkData(PRODUCT_LINK))
  expect(routes()).toEqual([RouteNames.HOME_CONTAINER])
  // The link was kept, so asking again is enough to open it; it isn't sent a second time.
  await act(async () => homePage.ask())
  expect(routes()).toEqual([RouteNames.HOME_CONTAINER, RouteNames.PRODUCT_DETAIL])
})
