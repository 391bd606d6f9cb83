/*
 * Drives useActiveSection with a small list object whose offset the test moves by hand and whose
 * scrollToIndex stays pending until arrive is called. The offset must be moved before followList
 * runs, since the hook compares it there with the place where the list was sent to rest.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useActiveSection } from '@/features/health-profile/member-page/snapshot/useActiveSection'

/**
 * The headers of three sections, 1000 points apart. The list ends 300 points before the last header reaches the top.
 */
const HEADERS = [0, 10, 20]
const placeOf = (index: number) => index * 100
const END = 1_700

function aList() {
  let offset = 0
  let arrive = () => {}
  const scroll = (to: number) => (offset = Math.min(to, END))
  const list = {
    getAbsoluteLastScrollOffset: () => offset,
    getFirstItemOffset: () => 0,
    getLayout: (index: number) => ({ y: placeOf(index) }),
    scrollToIndex: () => new Promise<void>(resolve => (arrive = resolve)),
    scrollToOffset: ({ offset: to }: { offset: number }) => scroll(to),
  }
  return { list: { current: list as never }, scroll, arrive: () => arrive() }
}

test('the bar follows the list, but not on the way to a section that was chosen', async () => {
  jest.useFakeTimers()
  const { list, scroll, arrive } = aList()
  const { result } = renderHook(() => useActiveSection(list, HEADERS))
  const follow = (...inView: number[]) => act(() => result.current.followList(inView))
  const active = () => result.current.activeTabIndex

  scroll(900)
  follow(0, 1)
  expect(active()).toBe(0)
  scroll(1_000)
  follow(1)
  expect(active()).toBe(1)

  act(() => void result.current.scrollToSection(2))
  expect(active()).toBe(2)
  scroll(1_500)
  follow(1)
  expect(active()).toBe(2)

  // The hook now asks for offset 2000, which the list cuts to 1700. Two readings 150 ms apart
  // agree, so 1700 becomes the resting place and section 1 in view changes nothing.
  arrive()
  await act(() => jest.advanceTimersByTimeAsync(1_000))
  follow(1, 2)
  expect(active()).toBe(2)

  // At 1600 the list has left 1700, so the smallest index in view counts again.
  scroll(1_600)
  follow(1, 2)
  expect(active()).toBe(1)
})
