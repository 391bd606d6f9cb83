/*
 * Checks which typed texts count as birth dates: real calendar days written as YYYY-MM-DD, not
 * after today and at most 150 years back.
 */
import { validateDateAndAge, typedDateOf } from '@/core/birthDate'

/**
 * Months count from zero, so this is 14 June 2026, in the afternoon.
 */
const TODAY = new Date(2026, 5, 14, 15)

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
  ['90-01-05', false],
  ['', false],
])('%s is a birth date: %s', (dob, expected) =>
  expect(validateDateAndAge(typedDateOf(dob), TODAY)).toBe(expected),
)
