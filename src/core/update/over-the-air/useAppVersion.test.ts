/*
 * Checks which name the app shows for itself: the description of the running update, the installed
 * version if that is empty or missing, or the text of the error.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { settings } from '@/core/settings'
import { useAppVersion } from '@/core/update/over-the-air/useAppVersion'
import { updates } from '@/platform/outside/updates/updates'

const running = jest.spyOn(updates, 'running')

test.each([
  ['the update that runs', { description: 'Diwali offers' }, 'Diwali offers'],
  [
    'the installed version, where the update says nothing',
    { description: '' },
    `Version-${settings.APP_VERSION}`,
  ],
  ['the installed version, where no update runs', undefined, `Version-${settings.APP_VERSION}`],
  ['why it isn’t known', new Error('No store'), 'Error: No store'],
])('the app is called by %s', async (_name, found, expected) => {
  // The rejected promise is made only here. In the table it would exist before the hook could
  // handle it.
  running.mockReturnValue(found instanceof Error ? Promise.reject(found) : Promise.resolve(found))
  const { result } = renderHook(useAppVersion)
  // The first render is still loading with an empty version, so the test waits for the promise to
  // settle.
  await waitFor(() => expect(result.current).toEqual({ appVersion: expected, isVersionLoading: false }))
})
