import { act } from '@testing-library/react-native'
import * as Location from 'expo-location'
// The test speaks as the phone, below the platform layer.
// eslint-disable-next-line no-restricted-imports
import { AppState, type AppStateStatus } from 'react-native'
import { navigationRef } from '@/core/navigation/navigationRef'
import { permissions } from '@/platform/device/permissions'
import { showScreen } from '@/testing/showScreen'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

jest.mock('expo-location')

const onReturn = jest.fn()
function Page() {
  useReturnToScreen(onReturn)
  return null
}

let change: (state: AppStateStatus) => void

beforeEach(async () => {
  onReturn.mockClear()
  AppState.currentState = 'active'
  const listen = jest.spyOn(AppState, 'addEventListener').mockClear()
  await showScreen(<Page />, { name: 'Search', leadsTo: ['MemberDetails'] })
  const listeners = listen.mock.calls.map(([, listener]) => listener)
  change = state => act(() => listeners.forEach(listener => listener(state)))
})

test('it tells of a return from another app, but only the screen in front', async () => {
  expect(onReturn).not.toHaveBeenCalled()
  change('background')
  change('active')
  expect(onReturn).toHaveBeenCalledTimes(1)

  await act(async () => navigationRef.navigate('MemberDetails'))
  change('background')
  change('active')
  expect(onReturn).toHaveBeenCalledTimes(1)
  await act(async () => navigationRef.goBack())
  expect(onReturn).toHaveBeenCalledTimes(2)
})

test('a dialog for a permission is no absence, though Android calls it one', async () => {
  let answer = (_given: Location.LocationPermissionResponse) => {}
  jest.mocked(Location.requestForegroundPermissionsAsync).mockReturnValue(new Promise(end => (answer = end)))
  const asked = permissions.request('location')
  change('background')
  answer({ granted: true } as Location.LocationPermissionResponse)
  await asked
  change('active')
  // An iPhone's word for a dialog, or for a look at its other apps.
  change('inactive')
  change('active')
  expect(onReturn).not.toHaveBeenCalled()
})

test.each([
  ['got nothing', Promise.resolve(false)],
  ['never gets an answer', new Promise(() => {})],
])('a screen that %s is told a few times more, but not for ever', async (_what, answer) => {
  jest.useFakeTimers()
  onReturn.mockReturnValue(answer)
  change('background')
  change('active')
  await act(() => jest.advanceTimersByTimeAsync(10 * 60 * 1000))
  expect(onReturn).toHaveBeenCalledTimes(5)
  onReturn.mockReset()
  jest.useRealTimers()
})
