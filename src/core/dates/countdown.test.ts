/*
 * Checks the clock text, where an hour stays 60 minutes.
 */
import { clockText } from '@/core/dates/countdown'

test.each([
  [125, '02:05'],
  [3_600, '60:00'],
  [0, '00:00'],
])('%s seconds', (seconds, text) => {
  expect(clockText(seconds)).toBe(text)
})
