import type { RecordId } from '@/core/api/customerRecords'
import type { TimelineResponse } from '@/core/api/health/healthRecords'
import { lookUp } from '@/core/plainObjects'

/** The kind of row, and so the card, for the records of each list. */
const ROW_TYPES = {
  vz_reports: 'event',
  external_reports: 'event',
  self_notes: 'note',
  consultations: 'consultation',
  vitals: 'selfTest',
} as const

type ListName = keyof typeof ROW_TYPES
type RecordOf<Name extends ListName> = NonNullable<TimelineResponse[Name]>[number]

/**
 * Identifies a record. Records of different lists may share an id, and a new record may get the id of a deleted one.
 */
export const recordKeyOf = (list: ListName, { id, timestamp }: { id: RecordId; timestamp?: string }) =>
  [list, id, timestamp].join('/')

type Rows = {
  [Name in ListName]: RecordOf<Name> & {
    key: string
    /** The time of the request. Later changes are missing from the record. */
    askedAt?: number
    type: (typeof ROW_TYPES)[Name]
  }
}

/** A record of the health timeline, in the form that its card needs. */
export type TimelineItem = Rows[ListName]

/** The rows in the service's order. Entries without a record are left out. */
export function serializedTimeline(response: TimelineResponse): TimelineItem[] {
  const lists = {
    vz_reports: byId(response.vz_reports?.map(report => ({ ...report, is_internal_report: true }))),
    external_reports: byId(response.external_reports),
    self_notes: byId(response.self_notes),
    consultations: byId(response.consultations),
    vitals: byId(response.vitals),
  }
  return response.timeline.flatMap(({ id, type: list, timestamp }) => {
    const found = lookUp(lists, list)?.get(String(id))
    const type = lookUp(ROW_TYPES, list)
    if (!found || !type) return []
    const record = { timestamp, askedAt: response.askedAt, ...found }
    return { ...record, type, key: recordKeyOf(list as ListName, record) } as TimelineItem
  })
}

const byId = <Entry extends { id: string | number }>(records: Entry[] = []) =>
  new Map(records.map(record => [String(record.id), record]))
