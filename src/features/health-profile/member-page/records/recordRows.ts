import type { TimelineItem } from '@/features/health-records/timeline/timelineItems'

/** An empty last row. With it, the customer can scroll the last record away from the bar below. */
export const FILLER_ROW = { key: 'fake', id: 'fake', type: 'fake' } as const

export type RecordRow = TimelineItem | typeof FILLER_ROW

export const recordsOf = (rows: RecordRow[]) => rows.filter(row => row.type !== 'fake')

/** The company also identifies a reading by its kind and its moment. */
const readingKey = (vital = '', timestamp = '') => `${vital}/${timestamp}`

const readingsOf = (rows: RecordRow[]) =>
  rows.flatMap(row => (row.type === 'selfTest' ? readingKey(row.vital, row.timestamp) : []))

/** Each reading's card has a history with the member's other readings. So deleted ones must go from there, too. */
export function withoutDeletedReadings(remaining: RecordRow[], fetched: RecordRow[]): RecordRow[] {
  const left = new Set(readingsOf(remaining))
  const deleted = new Set(readingsOf(fetched).filter(key => !left.has(key)))
  if (deleted.size === 0) return remaining
  return remaining.map(row => {
    if (row.type !== 'selfTest') return row
    const trend = row.trend?.filter(({ timestamp }) => !deleted.has(readingKey(row.vital, timestamp)))
    return { ...row, trend }
  })
}
