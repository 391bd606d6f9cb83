import type { RecordId } from '@/core/api/customerRecords'
import {
  asHealthProfileAccount,
  asImportantInvestigations,
  asMasterHealthTags,
  type HealthConditionTag,
} from '@/core/api/health/healthProfileRecords'
import { asTimelineResponse } from '@/core/api/health/healthRecords'
import { createApiClient } from '@/core/http/apiClient'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'

const main = createApiClient(settings.API_HOST, true)

type Fields = Record<string, unknown>

// Timeline and health-profile account

export type TimelineFilter = {
  customerRelationId?: RecordId
  bookmarked?: boolean
  reports?: boolean
  consultations?: boolean
  selfNotes?: boolean
  vitals?: boolean
}

export async function getHealthProfileTimeline({ customerRelationId, ...filter }: TimelineFilter) {
  const pairs = [
    ['customer_relation_id', customerRelationId && String(customerRelationId)],
    ['bookmarked', filter.bookmarked],
    ['reports', filter.reports],
    ['consultations', filter.consultations],
    ['self_notes', filter.selfNotes],
    ['vitals', filter.vitals],
  ].filter(([, value]) => value)
  const query = new URLSearchParams(pairs.map(([name, value]) => [String(name), String(value)]))
  const askedAt = Date.now()
  const response = await main.get(`/health_profile/timeline/?${query}`, { read: asTimelineResponse })
  return { ...response, askedAt }
}

export const createAccount = (member: Fields) => main.post<unknown>('/health_profile/account/', member)

export const getAccountInfo = (relationId: RecordId) =>
  main.get(uri`/health_profile/account/${relationId}/`, { read: asHealthProfileAccount })

export const updateAccount = (relationId: RecordId, member: Fields) =>
  main.patch<unknown>(uri`/health_profile/account/${relationId}/`, member)

type MedicalConditions = {
  customer_relation_id: RecordId
  health_conditions: HealthConditionTag[]
  family_conditions: HealthConditionTag[]
}

export const updateMedicalConditions = (conditions: MedicalConditions) =>
  main.patch<unknown>('/health_profile/account/health_tag/', conditions)

export const getHealthConditionds = () =>
  main.get('/health_profile/master_health_tags/', { read: asMasterHealthTags })

// Laboratory values

const INVESTIGATIONS = '/health_profile/important_investigations/'

export const getImportantInvestigations = (relationId: RecordId) =>
  main.get(
    `${INVESTIGATIONS}?bookmarked=true&health_conditions=true&profiles=true` +
      uri`&customer_relation_id=${relationId}`,
    { read: asImportantInvestigations },
  )

type BookmarkAction = 'add' | 'remove'
type InvestigationKey = {
  investigation_id?: RecordId
  investigation_method_mapping_id?: RecordId
  method?: string | null
}

export const updateInvestigationBookmark = (
  investigation: InvestigationKey,
  relationId: RecordId,
  action: BookmarkAction,
) =>
  main.patch<unknown>(
    `${INVESTIGATIONS}bookmarks/${uri`?action=${action}&customer_relation_id=${relationId}`}`,
    investigation,
  )
