/*
 * Checks typed birth dates against a day that is passed in, and the conversions between age and
 * birth date against a frozen clock.
 */
import { calculateAge, calculateDOB, typedDateOf, validateDateAndAge } from '@/core/dates/birthDate'

/**
 * Months count from 0, so this is 14 June 2026, and both it and 14 June 1876 are still allowed.
 */
const TODAY = new Date(2026, 5, 14, 15)

beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 1, 14, 10, 30) }))

test.each([
  ['1990-04-12', true],
  ['2026-06-14', true],
  ['2026-06-15', false],
  ['1876-06-14', true],
  ['1876-06-13', false],
  ['2000-02-29', true],
  ['2001-02-29', false],
  ['1990-13-01', false],
  ['1990-1-05', false],
  ['1990-0-05', false],
  ['1990--05', false],
  ['90-01-05', false],
  ['', false],
])('%s is a birth date: %s', (dob, expected) =>
  expect(validateDateAndAge(typedDateOf(dob), TODAY)).toBe(expected),
)

test.each([
  ['1990-02-14', 35],
  ['1990-02-15', 34],
  ['1990-03-01', 34],
  ['1990-01-31', 35],
])('born on %s, somebody is %d', (born, age) => expect(calculateAge(born)).toBe(age))

test.each([
  ['30', '1994-01-01'],
  [1, '2023-01-01'],
  [0, undefined],
  ['', undefined],
])('the birth date of somebody aged %p, just after midnight', (age, expected) => {
  // In India it is already 02:00 on 1 January 2024, and 10957 days earlier is 1 January 1994. In
  // UTC the result would be 1993, so the expected years need a zone ahead of it.
  jest.setSystemTime(new Date('2023-12-31T20:30:00Z'))
  expect(calculateDOB(age)).toBe(expected)
})
