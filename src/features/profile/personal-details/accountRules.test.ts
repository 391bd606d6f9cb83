/*
 * Checks the rules behind the account screens as plain functions, without rendering: when the
 * deletion row is pinned, which fields of a family member are refused, and what is stored for one.
 */
import { typedDateOf } from '@/core/dates/birthDate'
import {
  memberErrors,
  memberIn,
  memberRecordOf,
  typedMemberOf,
} from '@/features/profile/personal-details/familyMemberFields'
import { isDeletionPinned } from '@/features/profile/personal-details/isDeletionPinned'

// Four members fit on 820 points and a fifth doesn't; an email of 91 characters tips the balance
// as well. An undefined list isn't the same as an empty one.
test.each([
  [640, 9, 'a@b.in', true],
  [820, 4, 'a@b.in', true],
  [820, 5, 'a@b.in', false],
  [820, 4, 'a'.repeat(91), false],
  [820, 0, null, true],
  [640, undefined, null, false],
])('on %i points, with %s members, the deletion is pinned: %s', (screenHeight, count, email, expected) => {
  // Only the number of members matters here, so the entries can be empty.
  const members = count === undefined ? undefined : Array.from({ length: count })
  expect(isDeletionPinned({ screenHeight, members, email })).toBe(expected)
})

/**
 * Valid as it stands, with number and date left empty, so each case below shows the effect of its
 * own change.
 */
const leela = {
  relationship: 'parent',
  name: 'Leela',
  mobileNumber: '',
  gender: 'f',
  dob: typedDateOf(),
} as const

// Only the names of the refused fields are compared, not their messages. 'K. S. Raju' passes
// because its dots are dropped before the letters are checked.
test.each([
  ['a whole form', {}, []],
  ['a name of blanks', { name: '  ' }, []],
  ['a name with initials', { name: 'K. S. Raju' }, []],
  ['a name with a digit', { name: 'Leela 2' }, ['name']],
  ['a name in another script', { name: 'लीला' }, ['name']],
  ['a number with a digit too many', { mobileNumber: '91984501122' }, ['mobileNumber']],
  ['no name', { name: '' }, ['name']],
  ['29 February 2024', { dob: typedDateOf('2024-02-29') }, []],
  ['29 February 2023', { dob: typedDateOf('2023-02-29') }, ['dob']],
  ['a day to come', { dob: typedDateOf('2999-01-01') }, []],
  ['only a year', { dob: { date: '', month: '', year: '1990' } }, ['dob']],
])('%s', (_name, changes, expected) =>
  expect(Object.keys(memberErrors({ ...leela, ...changes }))).toEqual(expected),
)

test('the name and number that a member already has stay as they are; a typed name becomes plain', () => {
  // Typed anew, this name and number would be refused; they pass only because they equal the known
  // ones.
  const raju = { ...leela, name: 'के. S. Raju ', mobileNumber: '080-4123456' }
  const known = { id: 1, name: raju.name, mobile_number: raju.mobileNumber }
  expect(memberErrors(raju, known)).toEqual({})
  expect(memberRecordOf(raju, known)).toMatchObject({ name: raju.name })
  expect(memberRecordOf({ ...leela, name: ' K. S. Raju' }, known)).toMatchObject({ name: 'K S Raju' })
})

test('what a member leaves out is sent as null', () =>
  expect(memberRecordOf(leela)).toEqual({
    name: 'Leela',
    relationship: 'parent',
    gender: 'f',
    dob: null,
    mobile_number: null,
  }))

// Text that yields no member has to lead to the same empty fields as no text at all.
test.each(['{"name":"Leela"}', 'Leela', '[]', undefined])('%s opens an empty form', relative =>
  expect(typedMemberOf(memberIn(relative))).toEqual(typedMemberOf()),
)
