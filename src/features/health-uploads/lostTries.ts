import dayjs from 'dayjs'
import type { RecordId } from '@/core/api/customerRecords'
import { getHealthProfileTimeline } from '@/core/api/health/healthProfileApi'
import type { TimelineResponse } from '@/core/api/health/healthRecords'
import { getFormattedDate } from '@/core/dates/recordDates'

const FLAGS = { self_notes: 'selfNotes', consultations: 'consultations', vitals: 'vitals' } as const

type List = keyof typeof FLAGS
type StoredRecord<Name extends List> = NonNullable<TimelineResponse[Name]>[number]

/**
 * Finds a record that may be stored although the answer was lost. A new record is known by its moment, which has
 * milliseconds. If the list can't be fetched, this rejects. Otherwise the record might be sent again and be there
 * twice.
 */
export async function findStored<Name extends List>(
  list: Name,
  memberId: RecordId | undefined,
  isIt: (record: StoredRecord<Name>) => boolean | undefined,
): Promise<StoredRecord<Name> | undefined> {
  const request = getHealthProfileTimeline({ customerRelationId: memberId, [FLAGS[list]]: true })
  const response = await request.catch(() => {
    // Don't pass on this error: callers would take it for a refusal of the record.
    throw new Error('Nobody knows whether it is stored.')
  })
  return (response[list] as StoredRecord<Name>[] | undefined)?.find(isIt)
}

/**
 * A corrected form still has the moment of the one that was sent before. To be told apart from it, the corrected record
 * gets the next moment that isn't taken.
 */
export function freeMoment(moment: string, taken: (string | undefined)[]): string {
  if (!taken.includes(moment)) return moment
  return freeMoment(getFormattedDate(dayjs(moment).add(1, 'ms').toDate()), taken)
}
