/*
 * Builds one reader from most of the others and feeds it parsed JSON, as an answer from outside
 * would arrive. Wrong optional fields and entries vanish, while a missing or wrong required field
 * loses the whole record. The later tests cover field names that clash with built-in ones, and
 * amounts written as text.
 */
import { lookUp } from '@/core/plainObjects'
import type { Read } from '@/core/readers'
import {
  asBoolean,
  asEither,
  asList,
  asMap,
  asNumber,
  asNumeric,
  asOneOf,
  asRecord,
  asText,
  required,
} from '@/core/readers'

const asMember = asRecord({
  id: required(asEither(asNumber, asText)),
  gender: asOneOf('male', 'female'),
  dob: asEither(asText, asOneOf(null)),
  isDeleted: asBoolean,
  tests: asList(asText),
  values: asMap(asNumber),
})

// The comparison is strict, so a refused field must be absent, not present as undefined. 1e999
// parses to Infinity, which asNumber refuses.
test.each<[string, string, Read<typeof asMember> | undefined]>([
  [
    'empty values of the right kind',
    '{"id":0,"dob":null,"isDeleted":false}',
    { id: 0, dob: null, isDeleted: false },
  ],
  [
    'fields of the wrong kind',
    '{"id":"7","gender":"x","isDeleted":"no","tests":{},"values":[1]}',
    { id: '7' },
  ],
  [
    'entries of the wrong kind',
    '{"id":7,"tests":["a",null,1,""],"values":{"a":0,"b":"1","c":1e999}}',
    { id: 7, tests: ['a', ''], values: { a: 0 } },
  ],
  ['no required field', '{"gender":"male"}', undefined],
  ['a required field of the wrong kind', '{"id":[7]}', undefined],
  ['no record', '[{"id":7}]', undefined],
])('%s', (_name, json, expected) => {
  expect(asMember(JSON.parse(json))).toStrictEqual(expected)
})

// Without the own-property check in lookUp, "constructor" would find Object's own function and use
// it as the reader.
test('fields that the reader doesn’t name stay, whatever their names are', () => {
  const member = { id: 7, note: [null], constructor: 1, valueOf: 2 }
  expect(Object.entries(asMember(member)!)).toEqual(Object.entries(member))
})

// JSON.parse makes "__proto__" an ordinary key, whereas an object literal would set the prototype,
// so the case has to come as text.
test('nothing slips in through "__proto__"', () => {
  expect(asMember(JSON.parse('{"id":7,"__proto__":{"tests":1}}'))?.tests).toBeUndefined()
})

test.each(['__proto__', 'constructor', 'toString'])('a table has nothing under %p', key => {
  expect(lookUp({ BLR: 1 }, key)).toBeUndefined()
})

// Number turns a blank text into 0, so blank texts must be caught before the conversion, or a
// missing price would read as free.
test.each([
  ['988.00', 988],
  [' 0 ', 0],
  [99.5, 99.5],
  ['', undefined],
  [' ', undefined],
  ['free', undefined],
  [null, undefined],
])('the amount %j reads as %s', (value, amount) => {
  expect(asNumeric(value)).toBe(amount)
})
