/*
 * Runs the location provider with a real store and mocked catalogue and city requests. The tests
 * change the city or the cart's status and then read both the store and the context. The search
 * answers are held back by hand, so their order can be chosen.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { LocationProvider } from '@/app/start/LocationProvider'
import { startStore } from '@/app/store'
import { searchTestsCheckups } from '@/core/api/catalogueApi'
import { getAllCities } from '@/core/api/citiesApi'
import { useLocationInfo } from '@/core/location/LocationContext'
import { setLoadingStatus } from '@/features/cart/newCartSlice'

jest.mock('@/core/api/catalogueApi')
jest.mock('@/core/api/citiesApi')

const city = (id: number, city_code: string) => ({
  id,
  name: city_code,
  city_code,
  live: true,
  parent_city: city_code,
})
const [mumbai, hyderabad] = [city(1, 'MUM'), city(2, 'HYD')] as const

/**
 * Waits with a real timer inside act, so that promises and the renders they cause are done before
 * anything is checked.
 */
const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 50)))

async function startApp() {
  // Must be set before rendering, as the provider starts its city finder when it mounts.
  jest.mocked(getAllCities).mockResolvedValue({ cities: [mumbai, hyderabad] })
  const { store } = startStore()
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <LocationProvider>{children}</LocationProvider>
    </Provider>
  )
  const { result } = renderHook(useLocationInfo, { wrapper })
  await settle()
  // A function, because result.current is replaced with each render and a copy would go stale.
  return { store, info: () => result.current }
}

test('the first search results are those of the newest city, whichever answer comes last', async () => {
  // Holds one release function for each city code. A search stays open until its function is
  // called.
  const answers: Record<string, () => void> = {}
  jest.mocked(searchTestsCheckups).mockImplementation(
    ({ cityCode }) =>
      new Promise(resolve => {
        // The id is the city code, so the stored result shows which city's search it came from.
        const test = { id: cityCode, velzinTestId: cityCode, testName: cityCode, consumerPrice: 1 }
        answers[cityCode] = () => resolve({ tests: [test], packages: [] })
      }),
  )
  const { store, info } = await startApp()
  act(() => info().setLocation(mumbai))
  act(() => info().setLocation(hyderabad))
  // The newer city is answered first and the older one afterwards. Without the abort in
  // cityRefresher, the late Mumbai answer would replace Hyderabad's.
  answers.HYD?.()
  await settle()
  answers.MUM?.()
  await settle()
  expect(store.getState().search.initialSearchTests).toMatchObject([{ id: 'HYD' }])
  expect(info().currentLocation).toEqual(hyderabad)
})

test('the city counts as loading while the cart is priced for it', async () => {
  const { store, info } = await startApp()
  act(() => info().setLocation(mumbai))
  await settle()
  expect(info().isLocationLoading).toBe(false)
  // Only the cart's status changes here. The city itself has finished loading, so the flag can
  // come only from the cart.
  act(() => void store.dispatch(setLoadingStatus('pending')))
  expect(info().isLocationLoading).toBe(true)
})
