import type { InvestigationDataPoint } from '@/core/api/health/healthProfileRecords'
import { numberIn, serialize } from '@/features/health-profile/parameter-card/trend/chartPoints'
import { heightOf, PLOT, scaleOf } from '@/features/health-profile/parameter-card/trend/chartScale'

const valued = (...values: string[]): InvestigationDataPoint[] =>
  values.map(investigation_value => ({ investigation_value }))

test.each([
  ['12', 12],
  ['<0.5', 0.5],
  ['1,234', 1234],
  ['2,41,000', 241_000],
  ['-2', -2],
  ['< −2', -2],
  ['5-10', 5],
  [7.5, 7.5],
  ['approx. 5', 5],
  ['1.2.3', undefined],
  ['Not detected', undefined],
  [undefined, undefined],
])('the number in %p is %p', (result, number) => {
  expect(numberIn(result)).toBe(number)
})

test.each([
  [1, 6],
  [5, 2],
  [9, 2],
])('%i values come after %i empty columns', (count, empty) => {
  const { serializedData, fakeEntriesLength } = serialize(valued(...Array<string>(count).fill('3')))
  expect(fakeEntriesLength).toBe(empty)
  expect(serializedData.map(({ hide = false }) => hide)).toEqual([
    ...Array(empty).fill(true),
    ...Array(count).fill(false),
  ])
})

test('the oldest value comes first, under its day in India', () => {
  const { serializedData } = serialize([
    { investigation_value: '0.9', reported_at: '2024-11-06T20:00:00', medical_remarks_text: 'Repeat' },
    { investigation_value: 'Clotted', reported_at: '2024-01-02T03:00:00' },
  ])
  expect(serializedData.slice(-2)).toMatchObject([
    { value: undefined, labelProps: { label1: '02 Jan', label2: '2024' } },
    {
      value: 0.9,
      investigation_value: '0.9',
      medical_remarks_text: 'Repeat',
      labelProps: { label1: '07 Nov', label2: '2024' },
    },
  ])
})

const scaled = (values: string[], range = {}) => scaleOf(range, serialize(valued(...values)))

test.each([
  ['both limits', ['0.7', '0.9'], { min_value: '0.66', max_value: '1.25' }, [0.528, 1.5], [0.66, 1.25]],
  ['no maximum', ['92', '<88'], { min_value: '60' }, [48, 112], [60, 112]],
  ['all values below the minimum', ['35', '41'], { min_value: '60' }, [28, 61], [60, 80]],
  ['no minimum', ['3.1'], { max_value: '4.5' }, [0, 5.4], [0, 4.5]],
  ['no limits and a word', ['1,000', 'Clotted'], {}, [0, 1020], [0, 1020]],
  ['no numbers', ['Clotted'], { max_value: '0' }, [0, 1], [0, 0]],
  ['below zero', ['-5', '4'], { min_value: '-2', max_value: '3' }, [-5, 9], [-2, 3]],
])('the plot with %s', (_name, values, range, [lowest, span], [bottom, top]) => {
  const { scale, band } = scaled(values, range)
  expect(scale.lowest).toBeCloseTo(lowest!)
  expect(scale.span).toBeCloseTo(span!)
  expect(band).toEqual({ top, bottom })
})

test.each([
  [['-8', '-3'], {}],
  [['-2', '2'], { min_value: '-2', max_value: '2' }],
  [['0', '250', '3'], { min_value: '100' }],
  [['120', '95'], { min_value: '90', max_value: '110' }],
])('no value of %j lies outside the plot', (values, range) => {
  const { scale } = scaled(values, range)
  for (const value of values) {
    const y = heightOf(Number(value), scale)
    expect(y).toBeGreaterThanOrEqual(PLOT.top - 0.001)
    expect(y).toBeLessThanOrEqual(PLOT.top + PLOT.height + 0.001)
  }
})
