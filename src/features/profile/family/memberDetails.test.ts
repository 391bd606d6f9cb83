import { cardLineOf, detailsLineOf, suggestionLineOf } from '@/features/profile/family/memberDetails'

test.each([
  [{ age: 34, gender: 'm', relationship: 'spouse' }, '34 Y • Male • Spouse'],
  [{ age: 0, gender: 'f', relationship: 'child' }, 'Female • Child'],
  [{ age: '7', relationship: 'child' }, '7 Y • Child'],
  [{ age: null, gender: 'o', relationship: 'self' }, '- • Self'],
  [{ relationship: 'parent' }, 'Parent'],
  [{}, ''],
])('%j reads "%s"', (member, line) => expect(detailsLineOf(member)).toBe(line))

test.each([
  [{ age: 34, gender: 'f', relationship: 'spouse' }, '34 Y • Female • Spouse', 'Female | 34'],
  [{ age: null, gender: 'o', relationship: 'child' }, '- • Child', '-'],
  [{ age: 7, relationship: 'child' }, '7 Y • - • Child', '7'],
  [{ relationship: 'self' }, '- • Self', ''],
])('%j reads "%s" on a card, and "%s" in a suggestion', (member, onCard, inSuggestion) =>
  expect([cardLineOf(member), suggestionLineOf(member)]).toEqual([onCard, inSuggestion]),
)
