/*
 * Checks how moments in UTC turn into Indian clock times, day labels, working hours and
 * differences. Tests that depend on the present freeze the clock through one helper, and real
 * timers return after each test.
 */
import {
  formatTimeToIST,
  getDayLabelByCovertingToIst,
  getDifferenceBetweenTimestampsInMin,
  isTimeInWorkingHours,
  shouldAllowEditingOrder,
  timeDifference,
} from '@/core/dates/dateTimeUtils'

const at = (now: string) => jest.useFakeTimers().setSystemTime(new Date(now))
afterEach(() => jest.useRealTimers())

// A blank pattern falls back on the library's own text. It ends in GMT although it already holds
// Indian time, because the shift is added to a UTC value.
test.each([
  ['text without an offset', '2024-03-05T10:00:00', 'ddd, Do MMM  |  hh:mm A', 'Tue, 5th Mar  |  03:30 PM'],
  ['text with one', '2024-03-05T15:30:00+05:30', 'MMM DD, YYYY | hh:mm A', 'Mar 05, 2024 | 03:30 PM'],
  ['past Indian midnight', '2024-03-05T20:45:00Z', 'ddd, DD MMM | hh:mm A', 'Wed, 06 Mar | 02:15 AM'],
  ['a blank pattern', '2024-03-05T10:00:00Z', ' ', 'Tue, 05 Mar 2024 15:30:00 GMT'],
  ['no time', ' ', 'hh:mm A', null],
  ['nonsense', 'soon', 'hh:mm A', 'Invalid Date'],
])('Indian time of %s', (_name, time, pattern, expected) => {
  expect(formatTimeToIST(time, pattern)).toBe(expected)
})

test('Indian time may be moved on', () => {
  expect(formatTimeToIST('2024-03-05T10:00:00Z', 'hh:mm A', { add: 90, type: 'minutes' })).toBe('05:00 PM')
})

test.each([
  ['earlier today', '2024-03-05T02:00:00Z', 'Today'],
  ['the last moment of the day', '2024-03-05T18:29:59.999Z', 'Today'],
  ['half past midnight', '2024-03-05T19:00:00Z', 'Tomorrow'],
  ['three days on', '2024-03-08T10:00:00Z', 'Friday'],
  ['no time', undefined, null],
])('seen from 23:00 in India, %s', (_name, time, label) => {
  // It is 23:00 in India, so 19:00 UTC is 00:30 there and counts as tomorrow, though only 90
  // minutes away. Calendar days decide, not hours passed.
  at('2024-03-05T17:30:00Z')
  expect(getDayLabelByCovertingToIst(time)).toBe(label)
})

// Both ends are exclusive: 05:00:00 and 21:45:00 themselves fall outside.
test.each([
  ['05:00:00', '2024-03-04T23:30:00Z', false],
  ['05:00:01', '2024-03-04T23:30:01Z', true],
  ['21:44:59', '2024-03-05T16:14:59Z', true],
  ['21:45:00', '2024-03-05T16:15:00Z', false],
  ['noon of the next day', '2024-03-06T06:30:00Z', false],
])('working hours in India: %s', (_name, time, expected) => {
  // Noon on 5 March in India. Times are measured from that day's midnight, so noon of the next day
  // is 36 hours in and fails.
  at('2024-03-05T06:30:00Z')
  expect(isTimeInWorkingHours(time)).toBe(expected)
})

// At exactly 45 minutes editing is already closed.
test.each([
  [46, true],
  [45, false],
])('%i minutes before the collection', (minutes, isEditable) => {
  at('2024-03-05T10:00:00Z')
  expect(shouldAllowEditingOrder(new Date(Date.now() + minutes * 60_000))).toBe(isEditable)
})

test('differences', () => {
  const [later, earlier] = ['2024-03-06T12:03:04Z', '2024-03-05T10:00:00Z']
  // 1440 + 120 + 3 minutes; the 4 seconds left over are cut off towards zero, so swapping the
  // times only changes the sign.
  expect(getDifferenceBetweenTimestampsInMin(earlier, later)).toBe(1563)
  expect(getDifferenceBetweenTimestampsInMin(later, earlier)).toBe(-1563)
  expect(timeDifference(later, earlier)).toEqual({
    daysDifference: 1,
    hoursDifference: 2,
    minutesDifference: 3,
    secondsDifference: 4,
  })
  expect(timeDifference(later, undefined)).toBeUndefined()
})
