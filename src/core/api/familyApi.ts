import type { CustomerFields } from '@/core/api/customerApi'
import {
  asCustomerRelation,
  asMembersList,
  type CustomerRelation,
  type RecordId,
} from '@/core/api/customerRecords'
import { createApiClient } from '@/core/http/apiClient'
import { uri } from '@/core/http/uri'
import { settings } from '@/core/settings'

const main = createApiClient(settings.API_HOST, true)
const mainV2 = createApiClient(settings.API_HOST_V2, true)

export type MemberFields = Partial<Omit<CustomerRelation, 'id'>>

export const getMembersList = () => mainV2.get('/customer/relation/', { read: asMembersList })

/** An answer that lacks the member isn't a failure: another try would create them twice. */
export const createCustomerRelation = (fields: MemberFields) =>
  main.post('/customer/relation/', fields).then(asCustomerRelation)

export type MemberChange = { data: MemberFields; id: RecordId }

/** If the answer lacks the member, the server has taken the change as it was sent. */
export const changeCustomerRelation = ({ data, id }: MemberChange): Promise<CustomerRelation> =>
  main
    .patch(uri`/customer/relation/${id}/`, data)
    .then(answer => asCustomerRelation(answer) ?? { ...data, id })

/** The same for callers that don't care about failures. After one it resolves to nothing. */
export const updateCustomerRelation = (change: MemberChange) =>
  changeCustomerRelation(change).catch(() => undefined)

const memberQuery = (ids: RecordId[]) => ids.map(id => uri`members=${id}`).join('&')

export const deleteMembers = (ids: RecordId[]) =>
  main.delete<unknown>(`/customer/relation/?${memberQuery(ids)}`)

/**
 * Merges into one member, or into the customer. Only a merge that the company suggested has a version; any other is
 * manual.
 */
export type MergeRequest = {
  master_member?: RecordId
  master_customer?: RecordId
  merge_members: RecordId[]
  match_algo_version?: unknown
  is_manual: boolean
}

export const mergeMembers = (data: MergeRequest) =>
  main.post('/customer/relation/merge/', data, { read: asMembersList })

export const dismissMerge = (ids: RecordId[]) =>
  main.delete<unknown>(`/customer/relation/merge/?${memberQuery(ids)}`)

export const updatePatientForFamilyMember = (fields: CustomerFields, relationId: RecordId) =>
  main.post<unknown>(uri`/customer/relation/${relationId}/health_profile/`, fields)
