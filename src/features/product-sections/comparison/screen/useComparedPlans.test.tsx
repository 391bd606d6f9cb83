/*
 * Renders useComparedPlans against a pretended server and a mocked location, then changes the city
 * between two renders. The server chooses its plans by the city code at the end of the address.
 */
import { NavigationContainer } from '@react-navigation/native'
import { renderHook, waitFor } from '@testing-library/react-native'
import { useLocationInfo } from '@/core/location/LocationContext'
import { asComparisonDocument } from '@/features/product-sections/comparison/comparisonPlans'
import { useComparedPlans } from '@/features/product-sections/comparison/screen/useComparedPlans'
import { pretendServer } from '@/testing/pretendedServer'

jest.mock('@/core/location/LocationContext')

/**
 * Package ids follow the position, so the first price belongs to 1001 in each city, and plans of
 * two cities can be matched.
 */
const plansAt = (...prices: number[]) => ({
  result: {
    checkups: prices.map((consumerPrice, id) => ({
      id,
      data: { id, velzinPackageId: 1001 + id, consumerPrice },
    })),
  },
})

test('when the city changes under the screen, the old prices go at once and the new city’s follow', async () => {
  pretendServer(({ address }) => [200, address.endsWith('HYD') ? plansAt(90) : plansAt(100, 200)])
  const [checkup1, checkup2] = asComparisonDocument(plansAt(100, 200))!.checkups
  const moveTo = (city_code: string) =>
    jest.mocked(useLocationInfo).mockReturnValue({ currentLocation: { city_code } } as never)

  moveTo('BLR')
  const { result, rerender } = renderHook(useComparedPlans, {
    initialProps: { checkup1, checkup2 },
    wrapper: NavigationContainer,
  })
  const prices = () =>
    [result.current.checkup1, result.current.checkup2].map(plan => plan?.data.consumerPrice)
  expect(prices()).toEqual([100, 200])

  moveTo('HYD')
  rerender({ checkup1, checkup2 })
  // The given plans are dropped during this render, before HYD has answered.
  expect(prices()).toEqual([undefined, undefined])
  // HYD has only package 1001, so the second plan finds no match.
  await waitFor(() => expect(prices()).toEqual([90, undefined]))
})
