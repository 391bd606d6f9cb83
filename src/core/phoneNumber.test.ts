import { PhoneNumberHelper } from '@/core/phoneNumber'

const LONG = 'Phone number can not exceed 10 digits'
const DIGITS = 'Phone number may only contain digits (0-9)'
const START = 'Phone number must start with 6, 7, 8 or 9'

test.each([
  ['+91 98765-43210', '9876543210'],
  ['(0)9876543210', '9876543210'],
  ['919876543210', '9876543210'],
  ['98765', '98765'],
  ['', ''],
])('%p is valid', (text, number) => {
  expect(PhoneNumberHelper.getFormattedPhoneNumber(text)).toMatchObject({ isValid: true, number })
})

test.each([
  ['- -', 'Enter a valid phone number'],
  ['0919876543210', LONG],
  ['5876543210', START],
  ['98a', DIGITS],
  ['98765432101a', DIGITS],
])('%p is refused', (text, errorMessage) => {
  expect(PhoneNumberHelper.getFormattedPhoneNumber(text)).toMatchObject({ isValid: false, errorMessage })
})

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
