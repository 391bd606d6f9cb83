import { meaningsOf } from '@/features/health-profile/parameter-details/parameterTexts'

const texts = { abnormal_high: 'Too much', within_range: 'Enough', abnormal_low: 'Too little' }

test.each([
  [{ min_value: '50', max_value: '125' }, ['High: >125 nmol/L', 'Normal: 50-125 nmol/L', 'Low:<50 nmol/L']],
  [{ min_value: '50' }, ['High:', 'Normal: >50 nmol/L', 'Low:<50 nmol/L']],
  [{ min_value: null, max_value: '125' }, ['High: >125 nmol/L', 'Normal: 0-125 nmol/L', 'Low:']],
  [{ min_value: '', max_value: '' }, ['High:', 'Normal:', 'Low:']],
])('with the bounds %j no sign stands without its number', (normal_range, lines) => {
  const reference_range = { reference_label: 'range', normal_range }
  const meanings = meaningsOf({ unit: 'nmol/L', reference_range, reference_range_interpretation: texts })
  expect(meanings.map(({ title, range }) => `${title}${range}`.trim())).toEqual(lines)
})
