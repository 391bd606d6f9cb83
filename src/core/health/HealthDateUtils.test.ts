import {
  createNumberArrayWithComma,
  getCityNameFromCode,
  getSampleIconUrl,
  serializeReportName,
  toAbsoluteInteger,
} from '@/core/health/HealthDateUtils'

test('numbers', () => {
  expect(createNumberArrayWithComma('1234567')).toEqual([1, ',', 2, 3, 4, ',', 5, 6, 7])
  expect(createNumberArrayWithComma(-1.5)).toEqual([NaN, 1, NaN, 5])
  expect([-2.5, 2.5].map(toAbsoluteInteger)).toEqual([3, 2])
})

test('cities', () => {
  expect(getCityNameFromCode()).toBe('Bangalore')
  expect(getCityNameFromCode('DEL')).toBe('Gurugram')
  expect(getCityNameFromCode('FBD')).toBeUndefined()
})

test.each([
  ['Stone', 'blood'],
  ['Serum', 'urine'],
  ['blood', 'urine'],
  [undefined, 'urine'],
  ['Swab', 'nasal-swab'],
])('a sample of %s has the icon "%s"', (sample, icon) =>
  expect(getSampleIconUrl(sample)).toMatch(new RegExp(`/website/reports/samples/${icon}\\.svg$`)),
)

test('a report is named after its packages, then after the tests outside them', () =>
  expect(
    serializeReportName([
      { testName: 'HbA1c' },
      { packageName: 'Full body', testName: 'Ferritin' },
      { packageName: 'Full body', testName: 'TSH' },
      { packageName: '', testName: 'HbA1c' },
      {},
    ]),
  ).toEqual(['Full body', 'HbA1c']))
