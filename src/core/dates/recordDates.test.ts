/*
 * Checks the two ways of reading a record's time: as the calendar day that is written, or as a
 * moment on the phone's or India's clock. The frozen clock makes the fallback on today
 * predictable.
 */
import {
  formatDate,
  formatDateForKezReport,
  formatDateFromString,
  formatDateFromStringUtc,
  formatRecordTime,
  getDateFromString,
  getFormattedDate,
  recordDateOf,
} from '@/core/dates/recordDates'

beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 1, 14, 10, 30) }))
afterEach(() => jest.useRealTimers())

test.each([
  ['late in the evening at UTC', '2024-05-06T22:10:00Z', 'May 6, 2024'],
  ['a date alone', '2024-05-06', 'May 6, 2024'],
  ['a blank before the time', '2024-05-06 09:00:00', 'May 6, 2024'],
])('a record keeps the day that is written: %s', (_name, text, shown) => {
  expect(formatDateFromString(text)).toBe(shown)
  expect(recordDateOf(text)).toBe(shown)
})

// Forms and records differ on purpose here: the same bad text gives today in one and nothing in
// the other.
test.each(['', undefined, null, 'soon'])('%j: forms fall back on today, a record shows no date', text => {
  expect(formatDateFromString(text)).toBe('Feb 14, 2025')
  expect(recordDateOf(text)).toBe('')
  expect(formatRecordTime(text, 'DD MMM, YYYY')).toBe('')
})

test('a missing date text stands for this very moment, a date for its local midnight', () => {
  // Equal to the millisecond only because the clock stands still.
  expect(getDateFromString('')).toEqual(new Date())
  // The time and zone after the T are dropped before parsing, so 22:10 UTC can't push the day to 7
  // May.
  expect(getDateFromString('2024-05-06T22:10:00Z')).toEqual(new Date(2024, 4, 6))
  expect(formatDate(new Date(NaN))).toBe('Feb 14, 2025')
})

test('times go by the clock that is asked for', () => {
  // 20:00 UTC plus 5.5 hours is 01:30 on 7 May in India.
  expect(formatDateFromStringUtc('2024-05-06T20:00:00')).toBe('May 07, 2024')
  // This one follows the phone's zone, so the expected day needs a zone at least 3.5 hours ahead
  // of UTC.
  expect(formatRecordTime('2024-05-06T20:30:00Z', 'DD.MM.YYYY')).toBe('07.05.2024')
  expect(getFormattedDate(new Date(2024, 2, 5, 21, 7, 3, 45))).toBe('2024-03-05T21:07:03.045')
})

test.each([
  [0, '12:05 AM, 05 Mar 2024'],
  [12, '12:05 PM, 05 Mar 2024'],
  [21, '09:05 PM, 05 Mar 2024'],
])('hour %d of a report reads %s', (hour, shown) =>
  expect(formatDateForKezReport(new Date(2024, 2, 5, hour, 5).getTime())).toBe(shown),
)
