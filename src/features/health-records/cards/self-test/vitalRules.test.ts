/*
 * Checks how a record's readings become the history table and the normal range. `aRecord` builds a
 * record from pairs of time and value, so that each case lists only its readings.
 */
import type { VitalRecord } from '@/core/api/health/healthRecords'
import {
  historyTable,
  normalRange,
  type VitalValue,
} from '@/features/health-records/cards/self-test/vitalRules'

/**
 * The record takes the first reading's time as its own, which makes that reading the current one
 * for `normalRange`.
 */
const aRecord = (vital: string, ...readings: [timestamp: string, value: VitalValue][]): VitalRecord => ({
  id: 1,
  vital,
  timestamp: readings[0]?.[0],
  trend: readings.map(([timestamp, value]) => ({ timestamp, value })),
})

const pressure = (systolic_value: number, diastolic_value: number) => ({ systolic_value, diastolic_value })

// The tests run in Dubai, four hours ahead of UTC.
test.each([
  [
    'days of two years',
    ['2024-03-05T08:00', '2023-03-05T08:00', '2023-04-01T08:00'],
    ['05 Mar 2024', '05 Mar 2023', '01 Apr'],
  ],
  ['readings of one day', ['2024-03-05T08:00', '2024-03-04T08:00', '2024-03-05T21:00'], ['05 Mar', '04 Mar']],
  ['an evening of UTC', ['2024-03-05T21:00Z'], ['06 Mar']],
  ['what is no time', ['yesterday'], []],
])('columns of the history: %s', (_case, times, headers) => {
  // The values don't matter here, only the times. The year is added to both days named "05 Mar"
  // but not to "01 Apr"; 21:00 UTC is already 01:00 of the next day in Dubai; an unreadable time
  // gets no column.
  const readings = times.map((time): [string, VitalValue] => [time, pressure(120, 80)])
  expect(historyTable(aRecord('blood-pressure', ...readings)).headers).toEqual(headers)
})

test('each row holds the values of its kind, day by day', () => {
  const table = historyTable(
    aRecord(
      'blood-sugar',
      ['2024-03-05T08:00', { blood_sugar_type: 'FBS', value: 95 }],
      ['2024-03-04T08:00', { blood_sugar_type: 'PPBS', value: '140' }],
      ['2024-03-05T09:00', { blood_sugar_type: 'FBS', value: 102 }],
    ),
  )
  // Numbers and strings both come out as strings. RBS keeps its row without any reading, with an
  // empty cell for each of the two days.
  expect(table.rows).toEqual([
    { name: 'FBS', cells: [['95', '102'], []] },
    { name: 'RBS', cells: [[], []] },
    { name: 'PPBS', cells: [[], ['140']] },
  ])
})

test.each([
  ['blood-pressure', { max_systolic_value: 120, max_diastolic_value: 80 }, '<120/<80'],
  ['blood-pressure', { max_diastolic_value: 80 }, '<80'],
  ['blood-sugar', { min_value: 70, max_value: 100 }, '70-100'],
  ['blood-sugar', { max_value: 100 }, '<100'],
  ['blood-sugar', {}, ''],
])('normal range of %s with %j: "%s"', (vital, value, expected) =>
  expect(normalRange(aRecord(vital, ['2024-03-05', value]))).toBe(expected),
)
