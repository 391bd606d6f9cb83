/*
 * Checks errorsOf and isDoctorAnswered against tables of cases. Each patient row changes a
 * complete patient, so only the changed fields can cause the expected errors.
 */
import { GENDER_MAP } from '@/core/user/memberOptions'
import { NO_ERRORS, type CartPatient } from '@/features/cart/patients/newPatient'
import { errorsOf, isDoctorAnswered } from '@/features/member-details/memberRules'
import { aPatient } from '@/testing/bookingStore'

/**
 * Sits on the limits: 2 is the youngest accepted age, and one checkup is enough without tests.
 */
const COMPLETE = { name: 'Anna Maria', age: '2', gender: GENDER_MAP.o, checkupIds: ['12'] }

test.each<[Partial<CartPatient>, object]>([
  [{ name: ' Anna  Maria ' }, {}],
  [{ name: '  ' }, { name: 'Enter member’s name' }],
  [{ name: 'Anna-Maria' }, { name: 'Enter valid member’s name' }],
  [{ age: 1 }, { age: 'Enter valid age' }],
  [{ age: '' }, { age: 'Enter valid age' }],
  [
    { gender: {}, checkupIds: [] },
    { gender: 'Select a gender', test: 'Add test / checkup' },
  ],
])('a patient with %j has the errors %j', (fields, errors) => {
  expect(errorsOf(aPatient('1', { ...COMPLETE, ...fields }))).toEqual({ ...NO_ERRORS, ...errors })
})

// The id decides when the name is empty: -1 is no answer, 0 is one.
test.each([
  [{}, false],
  [{ id: -1, name: '' }, false],
  [{ id: 0, name: '' }, true],
  [{ id: -1, name: 'Dr Rao' }, true],
])('the doctor %j is an answer: %s', (doctor, isAnswer) => expect(isDoctorAnswered(doctor)).toBe(isAnswer))
