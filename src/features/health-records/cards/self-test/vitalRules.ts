import dayjs from 'dayjs'
import type { VitalReading, VitalRecord } from '@/core/api/health/healthRecords'

export type VitalValue = VitalReading['value']

export const isBloodPressure = ({ vital }: VitalRecord): boolean => vital === 'blood-pressure'

/** The reading of this record. Its `trend` has others, too. */
export const currentValue = ({ trend = [], timestamp }: VitalRecord): VitalValue =>
  trend.find(reading => reading.timestamp === timestamp)?.value ?? {}

const isGiven = (bound: VitalValue['value']) => bound !== undefined && bound !== ''

/** The normal range as the company sends it with each reading. Bounds that are missing are left out. */
export function normalRange(record: VitalRecord): string {
  const { min_value, max_value, max_systolic_value, max_diastolic_value } = currentValue(record)
  if (isBloodPressure(record))
    return [max_systolic_value, max_diastolic_value]
      .filter(isGiven)
      .map(bound => `<${bound}`)
      .join('/')
  if (isGiven(min_value) && isGiven(max_value)) return `${min_value}-${max_value}`
  if (isGiven(min_value)) return `>${min_value}`
  return isGiven(max_value) ? `<${max_value}` : ''
}

type HistoryTable = {
  /** The days, in the order of their first readings in the record. */
  headers: string[]
  /** One row for each measured value, with its readings by day. */
  rows: { name: string; cells: string[][] }[]
}

export function historyTable(record: VitalRecord): HistoryTable {
  const days = new Map<string, VitalValue[]>()
  for (const { timestamp, value } of record.trend ?? []) {
    // The phone's own time zone decides to which day a reading belongs.
    const moment = dayjs(timestamp)
    if (!moment.isValid()) continue
    const day = moment.format('YYYY-MM-DD')
    days.set(day, [...(days.get(day) ?? []), value])
  }
  const rowOf = (name: string, read: (value: VitalValue) => VitalValue['value']) => ({
    name,
    cells: [...days.values()].map(values => values.map(read).filter(isGiven).map(String)),
  })
  const rows = isBloodPressure(record)
    ? [rowOf('Systolic', value => value.systolic_value), rowOf('Diastolic', value => value.diastolic_value)]
    : (['FBS', 'RBS', 'PPBS'] as const).map(type =>
        rowOf(type, value => (value.blood_sugar_type === type ? value.value : undefined)),
      )
  return { headers: dayNames([...days.keys()]), rows }
}

/** Adds the year if two days would otherwise have the same name. */
function dayNames(days: string[]): string[] {
  const names = days.map(day => dayjs(day).format('DD MMM'))
  return days.map((day, index) => {
    const name = names[index]!
    const isUnique = names.indexOf(name) === names.lastIndexOf(name)
    return isUnique ? name : dayjs(day).format('DD MMM YYYY')
  })
}
