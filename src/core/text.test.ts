/*
 * Pins down the text helpers with pairs of input and expected result: which e-mail addresses pass,
 * how blanks and missing values compare, which names are rewritten in English letters, and how
 * plurals and capitals are formed.
 */
import {
  compareStrings,
  isValidEmail,
  plainName,
  pluralize,
  stripAndLowerCase,
  stripString,
  toTitleCase,
} from '@/core/text'

test.each([
  ['a.b-c@my-host.co.in', true],
  ['a_1@host.museum', true],
  ['a..b@host.com', false],
  ['a+b@host.com', false],
  ['a@host', false],
  ['a@host.c', false],
  [' a@host.com', false],
  ['', false],
])('e-mail %p', (text, expected) => expect(isValidEmail(text)).toBe(expected))

test('a long text that is no e-mail is refused at once', () => {
  const start = performance.now()
  // About 60,000 characters match until the final "!" spoils the end. A pattern that could split
  // the text in many overlapping ways would try them all before giving up.
  expect(isValidEmail(`a@${'aa.'.repeat(20_000)}!`)).toBe(false)
  expect(performance.now() - start).toBeLessThan(500)
})

test('texts are compared without the blanks around them', () => {
  expect(compareStrings(' 12 ', 12)).toBe(true)
  // Null and blanks alone both strip to null, so they count as equal.
  expect(compareStrings(null, '  ')).toBe(true)
  expect(compareStrings('a', 'A')).toBe(false)
  expect(stripString('  ')).toBeNull()
  expect(stripAndLowerCase(' Noida ')).toBe('noida')
  expect(stripAndLowerCase(null)).toBeUndefined()
})

// "Dr. राव" keeps even its full stop: one letter outside A to Z makes `plainName` return the name
// untouched.
test.each([
  ['K. S. Raju', 'K S Raju'],
  ['K.S.Raju', 'K S Raju'],
  ['Mary D’Souza', 'Mary DSouza'],
  ["Anne-Marie O'Neil ", 'Anne Marie ONeil'],
  ['José (Goa) ❤️', 'Jose Goa'],
  ['आशा राव', 'आशा राव'],
  ['Dr. राव', 'Dr. राव'],
  ['', ''],
])('forms for English letters get %p as %p', (name, expected) => expect(plainName(name)).toBe(expected))

test('words take their plural and their capitals', () => {
  expect([0, 1, 2].map(count => pluralize('Box', count, 'es'))).toEqual(['Boxes', 'Box', 'Boxes'])
  // Splitting at single blanks turns doubled ones into empty words, which joining restores.
  expect(toTitleCase('  MOTHER-IN-LAW  of two ')).toBe('  Mother-in-law  Of Two ')
})
