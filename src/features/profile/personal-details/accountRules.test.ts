import { typedDateOf } from '@/core/dates/birthDate'
import {
  memberErrors,
  memberIn,
  memberRecordOf,
  typedMemberOf,
} from '@/features/profile/personal-details/familyMemberFields'
import { isDeletionPinned } from '@/features/profile/personal-details/isDeletionPinned'

test.each([
  [640, 9, 'a@b.in', true],
  [820, 4, 'a@b.in', true],
  [820, 5, 'a@b.in', false],
  [820, 4, 'a'.repeat(91), false],
  [820, 0, null, true],
  [640, undefined, null, false],
])('on %i points, with %s members, the deletion is pinned: %s', (screenHeight, count, email, expected) => {
  const members = count === undefined ? undefined : Array.from({ length: count })
  expect(isDeletionPinned({ screenHeight, members, email })).toBe(expected)
})

const leela = {
  relationship: 'parent',
  name: 'Leela',
  mobileNumber: '',
  gender: 'f',
  dob: typedDateOf(),
} as const

test.each([
  ['a whole form', {}, []],
  ['a name of blanks', { name: '  ' }, []],
  ['a name with a full stop', { name: 'Dr. Rao' }, ['name']],
  ['no name', { name: '' }, ['name']],
  ['29 February 2024', { dob: typedDateOf('2024-02-29') }, []],
  ['29 February 2023', { dob: typedDateOf('2023-02-29') }, ['dob']],
  ['a day to come', { dob: typedDateOf('2999-01-01') }, []],
  ['only a year', { dob: { date: '', month: '', year: '1990' } }, ['dob']],
])('%s', (_name, changes, expected) =>
  expect(Object.keys(memberErrors({ ...leela, ...changes }))).toEqual(expected),
)

test('the name that a member already has isn’t refused', () => {
  const raju = { ...leela, name: 'K. S. Raju' }
  expect(memberErrors(raju, 'K. S. Raju')).toEqual({})
})

test('what a member leaves out is sent as null', () =>
  expect(memberRecordOf(leela)).toEqual({
    name: 'Leela',
    relationship: 'parent',
    gender: 'f',
    dob: null,
    mobile_number: null,
  }))

test.each(['{"name":"Leela"}', 'Leela', '[]', undefined])('%s opens an empty form', relative =>
  expect(typedMemberOf(memberIn(relative))).toEqual(typedMemberOf()),
)
