import { valueWord } from '@/features/health-profile/parameter-details/valueWord'

const BOTH = { min_value: '30', max_value: '100' }

test.each([
  ['30', BOTH, 'Normal'],
  ['100', BOTH, 'Normal'],
  [' 29.9 ', BOTH, 'Low'],
  ['100.1', BOTH, 'High'],
  ['37.0', { min_value: '50.001', max_value: null }, 'Low'],
  ['250000', { min_value: '150', max_value: '' }, 'Normal'],
  ['-1.5', { max_value: '2' }, 'Normal'],
  ['Nil', BOTH, 'Normal'],
  ['5', undefined, 'Normal'],
])('%j within %j is %s', (investigation_value, range, word) => {
  expect(valueWord({ investigation_value, is_abnormal: false }, range)).toBe(word)
})

test.each([
  ['1,234', 'upper_abnormal', 'High'],
  ['Trace', 'lower_abnormal', 'Low'],
  ['Positive', '', 'Abnormal'],
  ['20', 'upper_abnormal', 'Low'],
])('%j that was found abnormal (%j) is %s', (investigation_value, abnormality, word) => {
  expect(valueWord({ investigation_value, is_abnormal: true, abnormality }, BOTH)).toBe(word)
})
