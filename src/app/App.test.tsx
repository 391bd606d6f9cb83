/*
 * Draws the real `App` with its router and services replaced, and checks what is left on the
 * screen when one of them throws: a failure of the router brings up the retry page, a failure of
 * the services changes nothing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Services } from '@/analytics/services/Services'
import { App } from '@/app/App'
import { Router } from '@/app/Router'
import { splash } from '@/platform/start/splash'

// Jest lifts these mocks above the imports, so `App` gets the replaced modules.
jest.mock('@/app/Router', () => ({ Router: jest.fn() }))
jest.mock('@/analytics/services/Services', () => ({ Services: jest.fn() }))
jest.mock('@/app/start/LocationProvider', () => ({
  LocationProvider: ({ children }: { children: unknown }) => children,
}))

const screens = () => <Text>Screens</Text>
const broken = () => {
  throw new Error('broken')
}

// React logs errors that a boundary catches; this keeps them out of the test output.
beforeEach(() => jest.spyOn(console, 'error').mockImplementation())

async function start() {
  render(<App />)
  // The empty async `act` lets waiting promises and their state updates finish before the checks.
  await act(async () => {})
}

test('a throw above all screens takes the splash away and offers another try', async () => {
  const hide = jest.spyOn(splash, 'hide').mockImplementation()
  jest.mocked(Router).mockImplementation(broken)
  await start()
  expect(hide).toHaveBeenCalled()
  // The router must be mended before the press, as the retry draws it again.
  jest.mocked(Router).mockImplementation(screens)
  fireEvent.press(screen.getByText('Try again'))
  expect(screen.getByText('Screens')).toBeVisible()
})

test('the app goes on without outside services that throw', async () => {
  jest.mocked(Router).mockImplementation(screens)
  jest.mocked(Services).mockImplementation(broken)
  await start()
  expect(screen.getByText('Screens')).toBeVisible()
})
