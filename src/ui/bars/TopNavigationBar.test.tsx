import { NavigationContext, NavigationRouteContext, ThemeProvider } from '@react-navigation/native'
import { configureStore } from '@reduxjs/toolkit'
import { render, screen, userEvent } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Provider } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import type { CityRecord } from '@/core/location/cities'
import { LocationContext } from '@/core/location/LocationContext'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { lightTheme } from '@/ui/theme'

jest.mock('@/analytics/EventBroadcaster')

const BENGALURU: CityRecord = { id: 1, name: 'Bengaluru', city_code: 'BLR', live: true, parent_city: 'BLR' }
const MUMBAI: CityRecord = { id: 2, name: 'Mumbai', city_code: 'MUM', live: true, parent_city: 'MUM' }

function renderBar(routeName: string, props: ComponentProps<typeof TopNavigationBar>) {
  const happened: unknown[] = []
  jest.mocked(EventBroadcaster).mockImplementation(event => void happened.push(event.eventNameObject))
  const navigation = {
    goBack: () => happened.push('back'),
    isFocused: () => true,
    addListener: () => () => undefined,
  } as unknown as ComponentProps<typeof NavigationContext>['value']
  const location = {
    currentLocation: BENGALURU,
    parentCities: [BENGALURU, MUMBAI],
    setLocation: (city: CityRecord) => happened.push(city),
  } as unknown as ComponentProps<typeof LocationContext>['value']
  const store = configureStore({
    reducer: (state = 0, { type }: { type: string }) => {
      if (!type.startsWith('@@')) happened.push(type)
      return state
    },
  })
  render(
    <Provider store={store}>
      <ThemeProvider value={lightTheme}>
        <LocationContext value={location}>
          <NavigationContext value={navigation}>
            <NavigationRouteContext value={{ key: 'here', name: routeName }}>
              <TopNavigationBar showProgress={false} {...props} />
            </NavigationRouteContext>
          </NavigationContext>
        </LocationContext>
      </ThemeProvider>
    </Provider>,
  )
  return happened
}

test.each([
  [
    'a booking step goes back, then tells of it',
    'SelectSlots',
    ['back', EventNames.appSlotsScreenBackClicked],
  ],
  ['any other screen only goes back', 'Search', ['back']],
])('%s', async (_what, routeName, expected) => {
  const happened = renderBar(routeName, {})
  await userEvent.press(screen.getByText('Back'))
  expect(happened).toEqual(expected)
})

test('a booking step says which of how many it is', () => {
  renderBar('SelectSlots', { showProgress: true })
  expect(screen.getByText(/^Step \d of \d/)).toBeVisible()
})

test('picking a city drops the address of the old one, switches, and closes the list', async () => {
  const happened = renderBar('MemberDetails', { showCitySelector: true })
  await userEvent.press(screen.getByText('Bengaluru'))
  await userEvent.press(screen.getByText('Mumbai'))
  expect(happened).toEqual([EventNames.citySelectorClicked, 'location/cityPicked', MUMBAI])
  expect(screen.queryByText('Select City')).toBeNull()
})
