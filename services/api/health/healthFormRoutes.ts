/*
 * Answers requests that change a person's health form, list the known diseases, and add, edit or
 * delete a person's own diseases. The routes that change data start from the customer behind the
 * request and write straight into that customer's object. Diseases of the whole family lie in one
 * list, told apart by `personId`, a field that the answers leave out.
 */
import { DISEASES } from '../../health/diseases'
import { changeForm, FORM_CHANGES, healthFormRecord } from '../../health/forms'
import { ownerOf, personWith } from '../../health/people'
import { created, Refusal, type Route } from '../../server/exchange'
import { count, day, flag, listOf, nullable, optional, readBody, text } from '../../server/fields'
import type { CompanyState } from '../../state'
import { nextId } from '../../storage/books'
import { customerOf } from '../caller'

const host = 'API_HOST'

/** The health form that each person of a family has, and the diseases in it. */
export const healthFormRoutes = (state: CompanyState): Route[] => [
  {
    host,
    method: 'POST',
    path: '/customer/relation/:/health_profile/',
    respond(request, memberId = '') {
      const customer = customerOf(state, request)
      const personId = personWith(customer, memberId)
      // `dob` is split off because it is written to the member and the profile below, while the
      // other fields go to changeForm.
      const { dob, ...changes } = readBody(request, { ...FORM_CHANGES, dob: optional(nullable(day)) })
      changeForm(customer, personId, changes)
      // Undefined means that no date was sent and the old one stays. Null counts as sent and is
      // written over the old date.
      if (dob !== undefined) {
        for (const member of customer.members) if (String(member.id) === memberId) member.dob = dob
        if (personId === customer.id) customer.profile = { ...customer.profile, dob }
      }
      return { result: healthFormRecord(customer, personId) }
    },
  },
  {
    host,
    method: 'GET',
    path: '/common/diseases/',
    respond(request) {
      state.tokens.holder(request)
      // Ids come from the position, so the first name has id 1. Putting a name in between shifts
      // the ids of those after it.
      return { result: DISEASES.map((name, position) => ({ id: position + 1, name })) }
    },
  },
  {
    host,
    method: 'POST',
    path: '/customer/disease/',
    respond(request) {
      const customer = customerOf(state, request)
      const sent = readBody(request, {
        diseases: listOf(text),
        customer_relation_id: optional(count),
        is_custom_note: optional(flag),
      })
      const personId = ownerOf(customer, sent.customer_relation_id)
      const added = sent.diseases.map(disease => ({
        id: nextId(state.books),
        personId,
        disease,
        is_custom_note: sent.is_custom_note ?? false,
      }))
      customer.health.diseases.push(...added)
      return created({ result: added.map(({ personId: _, ...disease }) => disease) })
    },
  },
  {
    host,
    method: 'PATCH',
    path: '/customer/disease/:/',
    respond(request, id = '') {
      const { health } = customerOf(state, request)
      const found = health.diseases.find(disease => String(disease.id) === id)
      if (!found) throw new Refusal(404, { detail: `There is no disease ${id}.` })
      const sent = readBody(request, {
        disease: optional(text),
        is_custom_note: optional(flag),
        is_deleted: optional(flag),
      })
      const { is_deleted: isDeleted = false, ...changes } = sent
      Object.assign(found, changes)
      // The disease leaves the list after the changes are made, and the answer can still describe
      // it from `found`.
      if (isDeleted) health.diseases = health.diseases.filter(disease => disease !== found)
      const { personId: _, ...disease } = found
      return { result: { ...disease, is_deleted: isDeleted } }
    },
  },
]
