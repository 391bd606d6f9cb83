import { CUSTOMER, selfOf, withSelf } from '@/features/profile/family/familyMembers'

const USER = { id: 7, first_name: 'Asha', last_name: 'Rao', dob: '1990-02-01', age: 36, gender: 'female' }

test.each([
  ['a woman', {}, { name: 'Asha Rao', gender: 'f' }],
  ['a man without a last name', { gender: 'male', last_name: null }, { name: 'Asha', gender: 'm' }],
  ['another gender', { gender: 'other', first_name: undefined }, { name: 'Rao', gender: '-' }],
  ['nothing known', { gender: null, first_name: undefined, last_name: undefined }, { name: '', gender: '-' }],
])('the customer as a member: %s', (_case, fields, expected) =>
  expect(selfOf({ ...USER, ...fields } as Parameters<typeof selfOf>[0])).toMatchObject({
    id: CUSTOMER,
    relationship: 'self',
    ...expected,
  }),
)

const self = { id: 7, relationship: 'self' }
const child = { id: 8, relationship: 'child' }
const ownMember = { id: 9, relationship: 'self' }

test.each([
  ['nobody else', [], [self]],
  ['a family without the customer', [child], [self, child]],
  ['a family with the customer', [child, ownMember], [child, ownMember]],
])('the customer is listed once: %s', (_case, members, listed) =>
  expect(withSelf(members, self)).toEqual(listed),
)
