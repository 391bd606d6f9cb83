import { useState } from 'react'
import type { InvestigationDataPoint } from '@/core/api/health/healthProfileRecords'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'

/** A column of the trend. */
export type ChartPoint = InvestigationDataPoint & {
  /** Missing if the result has no number. The column then has no point. */
  value?: number
  /** The day in India, as on the card. */
  labelProps: { label1: string; label2: string }
  /** An empty column. */
  hide?: boolean
}

/** The trend has at least this many columns. If there are fewer values, empty columns fill its left side. */
const LEAST_COLUMNS = 7
const LEAST_EMPTY_COLUMNS = 2

/** Matches a minus sign. Signs like "<" or ">=" may stand before it, and some laboratories write a real minus sign. */
const MINUS = /^[<>=≤≥\s]*[-−]/

/** The number in a result such as "1,234", "<0.5" or "-2". */
export function numberIn(result: string | number | null | undefined): number | undefined {
  if (typeof result === 'number') return result
  const text = (result ?? '').replace(/(\d),(?=\d)/g, '$1').trim()
  const number = Number(text.match(/\.?\d[\d.]*/)?.[0])
  if (Number.isNaN(number)) return undefined
  return MINUS.test(text) ? -number : number
}

/** The columns from left to right. The given values have the newest first. */
export function serialize(points: InvestigationDataPoint[]) {
  const real = points.map((point): ChartPoint => ({
    ...point,
    value: numberIn(point.investigation_value),
    labelProps: {
      label1: formatTimeToIST(point.reported_at, 'DD MMM') ?? '',
      label2: formatTimeToIST(point.reported_at, 'YYYY') ?? '',
    },
  }))
  const values = real.flatMap(({ value }) => value ?? [])
  const fakeEntriesLength =
    points.length > 0 ? Math.max(LEAST_EMPTY_COLUMNS, LEAST_COLUMNS - points.length) : 0
  const fake: ChartPoint = {
    value: real[0]?.value ?? 0,
    is_abnormal: false,
    labelProps: { label1: '', label2: '' },
    hide: true,
  }
  return {
    serializedData: [...Array.from({ length: fakeEntriesLength }, () => fake), ...real.reverse()],
    fakeEntriesLength,
    maxValue: Math.max(0, ...values),
    minValue: Math.min(Number.MAX_VALUE, ...values),
  }
}

/** If the values are missing, the last ones stay. */
export function useSerializedData(points?: InvestigationDataPoint[] | null) {
  const [last, setLast] = useState(points ?? [])
  if (points && points.length > 0 && points !== last) setLast(points)
  return serialize(last)
}
