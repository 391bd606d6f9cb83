/*
 * Feeds offsets to onScroll and keeps those after which the button is shown.
 */
import { renderHook } from '@testing-library/react-native'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { useSheetScrolling } from '@/features/health-profile/member-page/useSheetScrolling'

test('the way to the top is offered on the way up, from the given offset on', () => {
  let isOffered = false
  const { result } = renderHook(() => useSheetScrolling(600, isVisible => (isOffered = isVisible)))
  // The second 1300 changes nothing, so the button stays. 599 hides it without being remembered,
  // so 700 is compared with 600 and counts as downward.
  const offered = [0, 599, 900, 1_400, 1_300, 1_300, 600, 599, 700, 650].filter(y => {
    result.current.onScroll({
      nativeEvent: { contentOffset: { y } },
    } as NativeSyntheticEvent<NativeScrollEvent>)
    return isOffered
  })
  expect(offered).toEqual([1_300, 1_300, 600, 650])
})
