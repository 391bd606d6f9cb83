/*
 * Checks SlotDatesView by its arrows and its calls to ScrollView, on fake timers because the strip
 * scrolls from a timeout. The first scroll comes after 200 ms. Later an arrow scrolls after 0 ms
 * and a newly chosen day after 400 ms, so the tests let the first scroll pass before they measure
 * the others.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { CARD_PITCH } from '@/features/slots/picker/SlotDate'
import { SlotDatesView } from '@/features/slots/picker/SlotDatesView'
import { daysFrom } from '@/features/slots/selectableDays'

jest.mock('@/analytics/EventBroadcaster')

/**
 * jest.mocked changes only the type, so the test set-up must already have mocked these methods.
 */
const scrollTo = jest.mocked(ScrollView.prototype.scrollTo)
const scrollToEnd = jest.mocked(ScrollView.prototype.scrollToEnd)

const strip = (dayCount: number, chosen = 0, isLoading = false) => (
  <SlotDatesView
    selectableDays={daysFrom('2024-01-05', dayCount)}
    selectedDayIndex={chosen}
    isLoading={isLoading}
    collectionNumber={1}
    handleChangeDate={() => {}}
  />
)
const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms))
const arrows = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel)

/**
 * wait(0) runs the scroll that the press has scheduled. Without it, the next press would cancel
 * that scroll and count from the old index.
 */
function press(arrow: string) {
  fireEvent.press(screen.getByLabelText(arrow))
  wait(0)
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

test('the arrows turn four days, within the strip, and report it', () => {
  render(strip(10))
  wait(200)
  for (const arrow of ['Later days', 'Later days', 'Earlier days', 'Earlier days']) press(arrow)
  // The first 0 is the scroll to the chosen day. Then the index goes 4, 6, 2, 0, as the right turn
  // stops at 10 - 4 = 6. Each x is the index times 100 less 20, and at least 0.
  expect(scrollTo.mock.calls).toMatchObject([0, 380, 580, 180, 0].map(x => [{ x }]))
  expect(arrows()).toEqual(['Later days'])
  expect(jest.mocked(EventBroadcaster).mock.calls).toEqual(
    ['right', 'right', 'left', 'left'].map(direction => [
      {
        eventNameObject: 'slots_navigation_clicked',
        eventParameters: { direction, from: 'SelectSlots' },
      },
    ]),
  )
})

// Offsets are rounded to days of 100 points: 49 gives 0, 149 gives 1 and 150 gives 2. The right
// arrow needs an index below the day count less 5, so with 7 days it goes at 2.
test.each([
  [5, 0, []],
  [6, 49, ['Later days']],
  [7, 149, ['Earlier days', 'Later days']],
  [7, 150, ['Earlier days']],
])('%d days, swiped by %d points, have the arrows %j', (dayCount, x, expected) => {
  render(strip(dayCount))
  wait(200)
  fireEvent.scroll(screen.getByLabelText('Day'), { nativeEvent: { contentOffset: { x, y: 0 } } })
  expect(arrows()).toEqual(expected)
})

test('the chosen day is brought into view, once there are days and they are laid out', () => {
  render(strip(14, 8, true))
  wait(200)
  expect([arrows(), screen.queryAllByRole('radio')]).toEqual([[], []])

  screen.rerender(strip(14, 8))
  wait(199)
  expect(scrollTo).not.toHaveBeenCalled()
  wait(1)
  expect(scrollTo).toHaveBeenCalledWith({ x: 8 * CARD_PITCH - 20, animated: true })
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Saturday 13 JAN')

  screen.rerender(strip(14, 13))
  wait(400)
  expect(scrollToEnd).toHaveBeenCalledTimes(1)
  expect(arrows()).toEqual(['Earlier days'])
})

test('a day that is chosen stays under the finger for a double tap, and doesn’t take back a swipe', () => {
  render(strip(14))
  wait(200)
  jest.clearAllMocks()
  screen.rerender(strip(14, 3))
  wait(399)
  expect(scrollTo).not.toHaveBeenCalled()
  wait(1)
  expect(scrollTo).toHaveBeenCalledTimes(1)

  // The drag clears the waiting scroll, so the count stays at one.
  screen.rerender(strip(14, 4))
  fireEvent(screen.getByLabelText('Day'), 'scrollBeginDrag')
  wait(400)
  expect(scrollTo).toHaveBeenCalledTimes(1)
})
