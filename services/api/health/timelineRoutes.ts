/*
 * Reads the timeline's filters from the query and hands them to timelineOf, which builds the
 * answer. The filters pass on under the names the app uses; only the relation id is taken out and
 * replaced by a person id.
 */
import { personWith } from '../../health/people'
import { timelineOf } from '../../health/timeline'
import type { Route } from '../../server/exchange'
import { count, oneOf, optional, readQuery } from '../../server/fields'
import type { CompanyState } from '../../state'
import { customerOf } from '../caller'

const isAsked = optional(oneOf(true, false))

export const timelineRoutes = (state: CompanyState): Route[] => [
  {
    host: 'API_HOST',
    method: 'GET',
    path: '/health_profile/timeline/',
    respond(request) {
      const customer = customerOf(state, request)
      const { customer_relation_id: memberId, ...kinds } = readQuery(request, {
        customer_relation_id: optional(count),
        bookmarked: isAsked,
        reports: isAsked,
        consultations: isAsked,
        self_notes: isAsked,
        vitals: isAsked,
      })
      // Without a relation id the person stays undefined and personWith is not called.
      const personId = memberId === undefined ? undefined : personWith(customer, memberId)
      return timelineOf(state, customer, { ...kinds, personId })
    },
  },
]
