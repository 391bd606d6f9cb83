/*
 * Checks that relatives get stable, distinct looks and that a person is found by id or by name.
 * The helpers build a family around one customer and turn its map of looks into a plain object.
 * The expected numbers follow from a numeric id modulo 6, its favourite look.
 */
import type { CustomerRelation } from '@/core/api/customerRecords'
import { familyLooksOf, giveLooks, lookIn } from '@/core/user/familyLooks'

const CUSTOMER = { id: 7, name: 'Meera  Raghavan' }
const MEERA = { id: 2001, name: 'Meera Raghavan', relationship: 'self' }
const relatives = (...ids: (number | string)[]): CustomerRelation[] =>
  ids.map(id => ({ id, name: `Member ${id}`, relationship: 'child' }))

const looks = (...family: CustomerRelation[]) =>
  Object.fromEntries(familyLooksOf([MEERA, ...family], CUSTOMER).byId)

test('twelve relatives all look different, and a larger family still gets looks', () => {
  // All these ids are multiples of 6, so their favourite is 0. Twelve use up looks 0 to 11, and
  // the last two find nothing free and fall back to 0.
  const ids = (count: number) => Array.from({ length: count }, (_, index) => String(600 + 6 * index))
  expect(new Set(giveLooks(ids(12)).values()).size).toBe(12)
  expect([...giveLooks(ids(14)).values()].slice(12)).toEqual([0, 0])
})

test('a new member changes nobody’s look, and one who leaves only that of a member with the same favourite', () => {
  // The last member has the same favourite look as the first.
  const family = relatives(2002, 2003, 2005, 2008)
  // The favourites are 4, 5, 1 and 4. The lower id 2002 keeps 4, and 2008 moves on past 5 to 0.
  const before = looks(...family)
  expect(looks(...relatives('2014', 10000), ...family.toReversed())).toMatchObject(before)
  const { 2005: _, ...others } = before
  expect(looks(...relatives(2002, 2003, 2008))).toEqual(others)
  // Without 2002, 2008 gets its favourite 4 back, so its look isn't compared here.
  expect(looks(...relatives(2003, 2005, 2008))).toMatchObject({ 2003: before[2003], 2005: before[2005] })
})

test.each([
  ['the entry in the family', { id: 2001 }, 'self'],
  ['the same id as a text', { id: '2001' }, 'self'],
  ['the customer’s own id', { id: 7 }, 'self'],
  ['a choice that only says so', { relationship: 'self' }, 'self'],
  ['the name in an order', { name: 'MEERA RAGHAVAN ' }, 'self'],
  ['a relative’s id', { id: 8 }, 2],
  ['a relative’s name in an order', { name: 'member 8' }, 2],
  ['a name that two have', { name: 'Ravi' }, undefined],
  ['somebody else', { id: 'typed', name: 'Member 8' }, undefined],
  ['nobody', {}, undefined],
])('%s', (_what, person, look) => {
  // The twins get looks 3 and 4, so their shared name leads to neither.
  const twins = [9, 10].map(id => ({ id, name: 'Ravi', relationship: 'child' }))
  const family = familyLooksOf([MEERA, ...relatives(8), ...twins], CUSTOMER)
  expect(lookIn(family, person)).toBe(look)
})

test('a relative whose id is the customer’s as well stays a relative', () => {
  expect(lookIn(familyLooksOf([MEERA, ...relatives(7)], CUSTOMER), { id: 7 })).toBe(1)
})
