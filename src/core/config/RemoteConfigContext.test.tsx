/*
 * Tests how delivered documents replace the built-in configuration, and that a failed fetch
 * doesn't stop the app's start. The helper mounts the real provider over a real store, with only
 * the service's answer stubbed, loads the documents once and returns the context's value together
 * with the experiment flag from the store. The last test calls the start function directly,
 * without React.
 */
import { configureStore } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import {
  initializeRemoteConfig,
  RemoteConfigContextProvider,
  useRemoteConfig,
} from '@/core/config/RemoteConfigContext'
import { RemoteConfigDefaults } from '@/core/config/remoteConfigDefaults'
import { generalReducer } from '@/core/store/generalSlice'
import { remoteConfig as service } from '@/platform/outside/remoteConfig'

const getAll = jest.spyOn(service, 'getAll')

async function documentsAfter(delivered: Record<string, string>) {
  getAll.mockResolvedValue(delivered)
  const store = configureStore({ reducer: { general: generalReducer } })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <RemoteConfigContextProvider isEnabled>{children}</RemoteConfigContextProvider>
    </Provider>
  )
  const { result } = renderHook(useRemoteConfig, { wrapper })
  // `act` waits for the load and the render that follows it. Without it, the next line could read
  // the context's value from before the load.
  await act(() => result.current.getAllRemoteConfig())
  return { ...result.current, isExperiment: store.getState().general.isSlotPageExperimentEnabled }
}

test('a delivered document replaces the whole built-in one, unless it isn’t a document', async () => {
  const { remoteConfig, configKeys } = await documentsAfter({
    HOMEPAGE_CONFIG: 'false',
    SEARCH_PAGE_CONFIG: '{not JSON',
    ORDER_FUNNEL_CONFIG: '{"isNewOrderFunnel":true}',
  })
  // 'false' is valid JSON but no document, and the next text can't be parsed at all. `toBe` asks
  // for the very same built-in object, so neither may leave a trace.
  expect(remoteConfig[configKeys.HOMEPAGE_CONFIG]).toBe(RemoteConfigDefaults.HOMEPAGE_CONFIG)
  expect(remoteConfig[configKeys.SEARCH_PAGE_CONFIG]).toBe(RemoteConfigDefaults.SEARCH_PAGE_CONFIG)
  // `toEqual` would fail if fields of the built-in document were merged into the delivered one.
  expect(remoteConfig[configKeys.ORDER_FUNNEL_CONFIG]).toEqual({ isNewOrderFunnel: true })
  expect(remoteConfig[configKeys.CODE_PUSH_CONFIG]).toBeUndefined()
})

// The flag is on only in the row where pricing details are off and coupons are on. The last
// document doesn't mention coupons.
test.each([
  [{ pricingDetails: { enable: false }, coupons: { enable: true } }, true],
  [{ pricingDetails: { enable: false }, coupons: { enable: false } }, false],
  [{ pricingDetails: { enable: true } }, false],
])('the experiment follows the member page: %j', async (document, expected) => {
  const { isExperiment } = await documentsAfter({ MEMBER_DETAILS_PAGE_CONFIG: JSON.stringify(document) })
  expect(isExperiment).toBe(expected)
})

test('a start that can’t reach the service ends all the same', async () => {
  jest.spyOn(service, 'setDefaults').mockResolvedValue()
  const interval = jest.spyOn(service, 'setMinimumFetchInterval').mockResolvedValue()
  jest.spyOn(service, 'fetchAndActivate').mockRejectedValue(new Error('offline'))
  await initializeRemoteConfig(true, true)
  await initializeRemoteConfig(true)
  // The forced start sets the interval to 0, the plain one to an hour. Both calls were awaited
  // above, so a rejection would have failed the test before this line.
  expect(interval.mock.calls).toEqual([[0], [3_600_000]])
})
