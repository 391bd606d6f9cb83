/*
 * Gives a person's laboratory values and lets the app bookmark single ones. Bookmarks are kept on
 * the customer as one list of parameter ids for each person, while the app sends mapping ids, so
 * the second route translates before it stores. Both routes need a relation id in the query.
 */
import { investigationsOf, mappingIdOf } from '../../health/investigations'
import { personWith } from '../../health/people'
import { PARAMETERS } from '../../laboratory/parameters'
import { Refusal, type Route } from '../../server/exchange'
import { count, oneOf, readBody, readQuery } from '../../server/fields'
import type { CompanyState } from '../../state'
import { customerOf } from '../caller'

const host = 'API_HOST'

/** A member's laboratory values. */
export const investigationRoutes = (state: CompanyState): Route[] => [
  {
    host,
    method: 'GET',
    path: '/health_profile/important_investigations/',
    respond(request) {
      const customer = customerOf(state, request)
      const { customer_relation_id: memberId } = readQuery(request, { customer_relation_id: count })
      return investigationsOf(state, customer, personWith(customer, memberId))
    },
  },
  {
    host,
    method: 'PATCH',
    path: '/health_profile/important_investigations/bookmarks/',
    respond(request) {
      const customer = customerOf(state, request)
      const { action, customer_relation_id: memberId } = readQuery(request, {
        action: oneOf('add', 'remove'),
        customer_relation_id: count,
      })
      const personId = personWith(customer, memberId)
      const { investigation_method_mapping_id: mappingId } = readBody(request, {
        investigation_method_mapping_id: count,
      })
      // The search runs mappingIdOf over the parameters until one gives the number that was sent.
      const id = PARAMETERS.find(parameter => mappingIdOf(parameter.id) === mappingId)?.id
      if (id === undefined) throw new Refusal(404, { error: `There is no parameter ${mappingId}.` })
      const { bookmarks } = customer.health
      // The id is taken out first in both cases, so adding twice leaves no duplicate: with [a, b],
      // adding a gives [b, a] and removing a gives [b].
      const others = (bookmarks[personId] ?? []).filter(each => each !== id)
      bookmarks[personId] = action === 'add' ? [...others, id] : others
      return {}
    },
  },
]
