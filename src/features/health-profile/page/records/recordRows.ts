import type { TimelineItem } from '@/features/health-records/timeline/timelineItems'

/** Lets the last record be scrolled clear of the bar below. */
export const FILLER_ROW = { key: 'fake', id: 'fake', type: 'fake' } as const

export type RecordRow = TimelineItem | typeof FILLER_ROW

export const recordsOf = (rows: RecordRow[]) => rows.filter(row => row.type !== 'fake')
