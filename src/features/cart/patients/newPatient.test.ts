/*
 * Stops the clock at 20:00 local time on 28 February 2027, because `newPatient` counts ages up to
 * now.
 */
import { newPatient } from '@/features/cart/patients/newPatient'

beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 1, 28, 20) }))

test.each([
  ['in India, where it is March already,', '2027-03-01', ''],
  ['on a leap day', '2008-02-29', '19'],
])('on 28 February the age of somebody born %s', (_where, dob, age) =>
  expect(newPatient({ id: 2, dob }, '').age).toBe(age),
)
