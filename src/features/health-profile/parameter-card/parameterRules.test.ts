/*
 * Checks how a parameter's reference label, limits and id decide its range text, its trend and
 * whether it has a card. The details go through `asInvestigationDetail`, so the cases cover that
 * reading together with the rules.
 */
import { asInvestigationDetail } from '@/core/api/health/healthProfileRecords'
import { hasTrend, isShown, normalRangeText } from '@/features/health-profile/parameter-card/parameterRules'

/** A detail as the app reads it from the service's answer. */
const aDetail = (reference_label: string, normal_range?: object, investigation_id = 1) =>
  asInvestigationDetail({ investigation_id, reference_range: { reference_label, normal_range } })!

// `boundsText` tests its limits for truthiness, where '0' counts as a limit but the number 0
// doesn't. The case with numbers therefore depends on the reader turning them into text.
test.each([
  ['both limits', 'range', { min_value: '0.66', max_value: '1.25' }, '0.66 - 1.25'],
  ['zero is a limit', 'range', { min_value: '0', max_value: '5' }, '0 - 5'],
  ['limits sent as numbers', 'range', { min_value: 0, max_value: 4.5 }, '0 - 4.5'],
  ['a minimum', 'range', { min_value: '60' }, '> 60'],
  ['a maximum', 'range', { min_value: '', max_value: '4.5' }, '<= 4.5'],
  ['no limits', 'range', { reference_range_text: 'Negative' }, ''],
  ['words', 'textual', { reference_range_text: 'Negative', result_value: 'Nil|nil' }, 'Negative'],
  ['the expected result', 'textual', { reference_range_text: '', result_value: 'Nil|nil' }, 'Nil'],
  ['nothing known', 'textual', undefined, ''],
])('the normal range: %s', (_name, label, range, text) => {
  expect(normalRangeText(aDetail(label, range))).toBe(text)
})

// The last two are measured like the first, so only their ids keep them from having a trend.
test.each([
  [1, 'range', true],
  [1, 'textual', false],
  [244, 'range', false],
  [349, 'range', false],
])('parameter %s with a "%s" has a trend: %s', (id, label, expected) => {
  expect(hasTrend(aDetail(label, {}, id))).toBe(expected)
})

test('a peripheral smear has no card', () => {
  expect([1, 287].map(id => isShown(aDetail('textual', {}, id)))).toEqual([true, false])
})
