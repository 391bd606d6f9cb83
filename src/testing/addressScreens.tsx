/*
 * Draws a stack of screens that is already several deep, on a given store, and lets a test press
 * things and read which routes are open. `showStack` comes first: it mounts the container that
 * fills `navigationRef`, from which the routes are read. Drawing and pressing both end with
 * `pass`, so the timers and promises they started have had their turn before the test looks.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { use, type ComponentType, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { LocationContext, type InCity } from '@/core/location/LocationContext'
import { useShownSnackbar } from '@/core/messages/snackbar'
import { useShownToast } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteName } from '@/core/navigation/routeNames'
import type { freshStore } from '@/testing/freshStore'
import { Text } from '@/ui/text/Text'
import { lightTheme } from '@/ui/theme'

// For the tests of the address screens, which mock `EventBroadcaster` and run on Jest's clock.

export const BENGALURU_HUB = { id: 1, name: 'Indiranagar', city: 'Bengaluru', city_code: 'BLR' }
export const HYDERABAD_HUB = { id: 2, name: 'Madhapur', city: 'Hyderabad', city_code: 'HYD' }

const Stack = createNativeStackNavigator()
const Nothing = () => null
/**
 * The stack navigator drops routes it doesn't know from its first state, so a screen named in
 * `stack` has to be listed here as well.
 */
const NAMES = [
  ...['HomeContainer', 'Profile', 'Addresses', 'MemberDetails', 'AddressMap', 'SaveAddressPage'],
  ...['SelectSlots', 'NewPaymentSummary'],
] as RouteName[]

type Stage = {
  store: ReturnType<typeof freshStore>
  /** The open screens, the lowest first. */
  stack: { name: RouteName; params?: object }[]
  /** The components of some routes. All other screens are empty. */
  screens: Partial<Record<RouteName, unknown>>
  /**
   * Gets the hub that a screen hands to `showSelectedCityModal`; no modal opens.
   */
  onCitySwitch?: (hub: InCity) => void
}

function InBengaluru({ onCitySwitch, children }: Pick<Stage, 'onCitySwitch'> & { children: ReactNode }) {
  // Everything else, the city included, stays as the context's default.
  const location = { ...use(LocationContext), showSelectedCityModal: (hub: InCity) => onCitySwitch?.(hub) }
  return <LocationContext value={location}>{children}</LocationContext>
}

/**
 * Stands beside the navigator, so the words can be found whichever screen is open.
 */
const Messages = () => (
  <>
    <Text>{useShownSnackbar()?.text}</Text>
    <Text>{useShownToast()?.text1}</Text>
  </>
)

/**
 * The last entry of `stack` is the one in front, as no index is given.
 */
export async function showStack({ store, stack, screens, onCitySwitch }: Stage) {
  await renderAsync(
    <Provider store={store}>
      <InBengaluru onCitySwitch={onCitySwitch}>
        <NavigationContainer ref={navigationRef} theme={lightTheme} initialState={{ routes: stack }}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {NAMES.map(name => (
              <Stack.Screen key={name} name={name} component={(screens[name] ?? Nothing) as ComponentType} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </InBengaluru>
      <Messages />
    </Provider>,
  )
  await pass()
}

/**
 * Moves Jest's clock, so it needs fake timers. The async form also lets promises settle between
 * timers.
 */
export const pass = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms))

export async function press(name: string | RegExp, role = 'button') {
  // Screens lower in the stack stay drawn and come earlier in the tree. If two of them have a
  // "Save" button, the last match is the upper one's.
  await fireEventAsync.press(screen.getAllByRole(role, { name }).at(-1)!)
  await pass()
}

/**
 * Empty as long as no container is mounted.
 */
export const openRoutes = () => navigationRef.getRootState()?.routes ?? []
export const openNames = () => openRoutes().map(({ name }) => name)

/** The keys of all events so far, in order. */
export const sentEvents = () =>
  jest
    .mocked(EventBroadcaster)
    .mock.calls.map(
      ([{ eventNameObject }]) => Object.entries(EventNames).find(([, row]) => row === eventNameObject)?.[0],
    )
