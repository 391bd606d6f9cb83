/*
 * Serves a customer's own doctors and the search in the fixed list DOCTORS. The create route
 * pushes into the array that the list routes return, so the next listing shows the addition. The
 * search and info routes never load a customer; they only pass the request to state.tokens.holder
 * before they answer. Search results leave out the phone number, which the info route gives for
 * one doctor_id.
 */
import { DOCTORS } from '../data/doctors'
import { created, Refusal, type Route } from '../server/exchange'
import { count, mobileNumber, optional, readBody, readQuery, text } from '../server/fields'
import type { CompanyState } from '../state'
import { nextId } from '../storage/books'
import { customerOf } from './caller'

export function doctorRoutes(state: CompanyState): Route[] {
  const ownDoctors = (host: Route['host']): Route => ({
    host,
    method: 'GET',
    path: '/customer/doctors/',
    respond(request) {
      // The value read is dropped: the list is that of the customer whom customerOf finds,
      // whatever number the query names.
      readQuery(request, { mobile_number: mobileNumber })
      return customerOf(state, request).doctors
    },
  })

  return [
    ownDoctors('API_HOST'),
    ownDoctors('API_HOST_V2'),
    {
      host: 'API_HOST_V2',
      method: 'POST',
      path: '/customer/create/doctors/',
      respond(request) {
        const { doctors } = customerOf(state, request)
        const sent = readBody(request, { doctor_name: text, doctor_number: mobileNumber })
        const id = nextId(state.books)
        doctors.push({ id, name: sent.doctor_name, mobile_number: sent.doctor_number })
        return created({ id, ...sent })
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/doctor/search/',
      respond(request) {
        state.tokens.holder(request)
        const { page_limit: limit = 30 } = readQuery(request, { page_limit: optional(count) })
        // The app searches after each key that the customer types, so the query may be blank or empty.
        const query = new URLSearchParams(request.query).get('query') ?? ''
        // The three fields are joined, so a query can run across them, such as a first and a last
        // name. A blank query is trimmed to an empty text, which every doctor contains.
        const found = DOCTORS.filter(({ first_name, last_name, clinic_name }) =>
          `${first_name} ${last_name} ${clinic_name}`.toLowerCase().includes(query.trim().toLowerCase()),
        )
        return { results: found.slice(0, limit).map(({ phone_number: _, ...doctor }) => doctor) }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/doctor/doctor-info/:',
      respond(request, id) {
        state.tokens.holder(request)
        // The id from the path is text, so the number is turned into text to compare them.
        const doctor = DOCTORS.find(({ doctor_id }) => String(doctor_id) === id)
        if (!doctor) throw new Refusal(404, { detail: `There is no doctor ${id}.` })
        return { phone_number: doctor.phone_number }
      },
    },
  ]
}
