/*
 * Checks the two ways a phone field can treat input: getValidPhoneNumberWithFeedback judges each
 * change and reports faults, while getTypedNumber mostly limits the length and leaves the rest for
 * later. Both first strip separators and a prefix, which the first two tables check through
 * getFormattedPhoneNumber.
 */
import { PhoneNumberHelper } from '@/core/phoneNumber'

const LONG = 'Phone number can not exceed 10 digits'
const DIGITS = 'Phone number may only contain digits (0-9)'
const START = 'Phone number must start with 6, 7, 8 or 9'

// A prefix goes only if exactly ten characters follow it. Short and empty texts are valid because
// the number may still be growing.
test.each([
  ['+91 98765-43210', '9876543210'],
  ['(0)9876543210', '9876543210'],
  ['919876543210', '9876543210'],
  ['98765', '98765'],
  ['', ''],
])('%p is valid', (text, number) => {
  expect(PhoneNumberHelper.getFormattedPhoneNumber(text)).toMatchObject({ isValid: true, number })
})

// The order of the checks decides the message: a wrong character comes before the length, and the
// length before the first digit. "- -" fails because nothing is left of a text that wasn't empty.
test.each([
  ['- -', 'Enter a valid phone number'],
  ['0919876543210', LONG],
  ['5876543210', START],
  ['98a', DIGITS],
  ['98765432101a', DIGITS],
])('%p is refused', (text, errorMessage) => {
  expect(PhoneNumberHelper.getFormattedPhoneNumber(text)).toMatchObject({ isValid: false, errorMessage })
})

// An eleventh digit after a full number is dropped without a message. Faulty stored numbers may
// shrink, or they could never be corrected, but they may not grow.
test.each([
  ['a digit more', '98765', '987654', '987654', undefined],
  ['typing past the end', '9876543210', '98765432101', '9876543210', undefined],
  ['another number pasted over it', '9876543210', '+91 8765432109', '8765432109', undefined],
  ['letters', '9876543210', 'abc', '9876543210', DIGITS],
  ['emptied', '9', '', '', undefined],
  ['a stored landline was shortened', '080-41234567', '080-4123456', '0804123456', undefined],
  ['a stored country code was uncovered', '+919876543210', '+91987654321', '+91987654321', undefined],
  [
    'a stored country code without its plus was uncovered',
    '919876543210',
    '91987654321',
    '91987654321',
    undefined,
  ],
  ['a stored landline got longer', '08041234567', '080412345678', '08041234567', LONG],
])('a phone field after %s', (_name, held, typed, expected, message) => {
  const onError = jest.fn()
  expect(PhoneNumberHelper.getValidPhoneNumberWithFeedback(held, typed, onError)).toBe(expected)
  expect(onError.mock.calls).toEqual(message ? [[message]] : [])
})

/** Types one character after the other. */
const typedInto = (held: string, text: string) =>
  [...text].reduce((value, key) => PhoneNumberHelper.getTypedNumber(value, value + key), held)

// Typing must end where pasting does, though the prefix is cut on the way. With 0091, the eleventh
// character makes the first 0 look like a prefix, the next one removes the second 0, and the 91
// goes once ten digits follow it.
test.each([
  '9845011223',
  '919845011223',
  '+91 98450 11223',
  '+91 98450.11223',
  '098450 11223',
  '98450-11223',
  '0091 98450 11223',
  '\u202a+91 98450\u201111223\u202c',
])('%p is the same number, pasted or typed', text => {
  expect(PhoneNumberHelper.getTypedNumber('', text)).toBe('9845011223')
  expect(PhoneNumberHelper.getTypedNumber('9198450112', text)).toBe('9845011223')
  expect(typedInto('', text)).toBe('9845011223')
})

// Ten digits beginning with 91 are kept, as the prefix is cut only at twelve. A leading 0 is no
// obstacle here, since getTypedNumber doesn't check the first digit.
test.each([
  ['a number that begins with 91', '', '9198450112', '9198450112'],
  ['a digit too many', '9845011223', '4', '9845011223'],
  ['a number that is checked later', '', '0801234567', '0801234567'],
])('%s stays whole', (_name, held, keys, expected) => expect(typedInto(held, keys)).toBe(expected))

test('two numbers in one paste are not cut to one, and a long number from a record can be shortened', () => {
  expect(PhoneNumberHelper.getTypedNumber('', '98450 11223, 98450 11224')).toBe('')
  expect(PhoneNumberHelper.getTypedNumber('+447911123456', '+44791112345')).toBe('+44791112345')
})
