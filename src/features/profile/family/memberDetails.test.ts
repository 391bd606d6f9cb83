import { detailsLineOf } from '@/features/profile/family/memberDetails'

test.each([
  [{ age: 34, gender: 'm', relationship: 'spouse' }, '34 Y • Male • Spouse'],
  [{ age: 0, gender: 'f', relationship: 'child' }, 'Female • Child'],
  [{ age: '7', relationship: 'child' }, '7 Y • Child'],
  [{ age: null, gender: 'o', relationship: 'self' }, '- • Self'],
  [{ relationship: 'parent' }, 'Parent'],
  [{}, ''],
])('%j reads "%s"', (member, line) => expect(detailsLineOf(member)).toBe(line))
