import type { RecordId } from '@/core/api/customerRecords'
import { getHealthProfileTimeline } from '@/core/api/health/healthProfileApi'
import type { TimelineResponse } from '@/core/api/health/healthRecords'

const FLAGS = { self_notes: 'selfNotes', consultations: 'consultations', vitals: 'vitals' } as const

type List = keyof typeof FLAGS
type StoredRecord<Name extends List> = NonNullable<TimelineResponse[Name]>[number]

/**
 * Finds what a try without an answer may have stored. New records are told apart by their moment, which has
 * milliseconds. It rejects while nobody can tell: sent again then, the record might be there twice.
 */
export async function findStored<Name extends List>(
  list: Name,
  memberId: RecordId | undefined,
  isIt: (record: StoredRecord<Name>) => boolean | undefined,
): Promise<StoredRecord<Name> | undefined> {
  const request = getHealthProfileTimeline({ customerRelationId: memberId, [FLAGS[list]]: true })
  const response = await request.catch(() => {
    // Not the refusal itself: it would pass for one of the record.
    throw new Error('Nobody knows whether it is stored.')
  })
  return (response[list] as StoredRecord<Name>[] | undefined)?.find(isIt)
}
