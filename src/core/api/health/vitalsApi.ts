import type { RecordId } from '@/core/api/customerRecords'
import { createApiClient } from '@/core/http/apiClient'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'

const main = createApiClient(settings.API_HOST, true)

type BookmarkAction = 'add' | 'remove'

export type VitalType = 'blood-sugar' | 'blood-pressure'
type Reading = { customer_relation_id?: RecordId; recorded_at: string }
/** The values as they were typed. */
export type NewVitalReading = Reading &
  ({ value: string; blood_sugar_type: string } | { systolic_value: string; diastolic_value: string })

export const addVital = (type: VitalType, reading: NewVitalReading) =>
  main.post<unknown>(uri`/health_profile/vitals/${type}/`, reading)

export const bookmarkSelfTest = (bookmark: Partial<Reading> & { action: BookmarkAction }, type: string) =>
  main.post<unknown>(uri`/health_profile/vitals/${type}/bookmarks/`, bookmark)

/** Deletes readings of blood sugar, too. */
export function deleteBloodPressureDataPoint(
  relationId: RecordId | undefined,
  recordedAt: string,
  type: string,
) {
  const member = relationId === undefined ? '' : uri`customer_relation_id=${relationId}&`
  return main.delete<unknown>(
    `${uri`/health_profile/vitals/${type}/`}?${member}${uri`recorded_at=${recordedAt}`}`,
  )
}
