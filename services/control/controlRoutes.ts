import { readFileSync } from 'node:fs'
import path from 'node:path'
import { callBackRequests } from '../api/leadRoutes'
import { HUBS } from '../data/cities'
import { NUMBERS_TO_TRY } from '../data/knownCustomers'
import { type HostKey, SERVICE_HOSTS } from '../hosts'
import type { OutsideServices } from '../outside/outsideServices'
import { empty, Reply, type Route } from '../server/exchange'
import type { Fault, Faults, Harm } from '../server/faults'
import {
  anyText,
  count,
  day,
  flag,
  matching,
  oneOf,
  optional,
  readBody,
  record,
  text,
} from '../server/fields'
import type { RequestLog } from '../server/requestLog'
import type { CompanyState } from '../state'
import { accountBannerRoute } from './accountBanners'
import { newestMails, orderDeskRoutes, ordersNow } from './orderDeskRoutes'
import { readyDocuments } from './readyDocuments'
import { SLOT_HINTS } from './slotHints'
import { uploadRoute, uploadsNow } from './uploadRoute'

const SHOWN_REQUESTS = 150
const SHOWN_CALLS = 60

type Desk = { state: CompanyState; outside: OutsideServices; log: RequestLog; faults: Faults }

const host = 'CONTROL'

/** The control page: it shows what goes on between app and company, and lets people disturb it. */
export function controlRoutes({ state, outside, log, faults }: Desk): Route[] {
  const { books, passwords, tokens } = state

  /** The numbers to try first, then those of new customers. */
  function customers() {
    const others = Object.values(books.customers)
      .filter(({ mobileNumber }) => !NUMBERS_TO_TRY.some(({ number }) => number === mobileNumber))
      .map(({ mobileNumber, profile }) => ({ number: mobileNumber, about: profile.first_name }))
    return [...NUMBERS_TO_TRY, ...others]
  }

  return [
    {
      host,
      method: 'GET',
      path: '/',
      respond: () =>
        new Reply({
          status: 200,
          type: 'text/html; charset=utf-8',
          body: readFileSync(path.join(__dirname, 'control.html')),
        }),
    },
    {
      host,
      method: 'GET',
      path: '/orderSection.js',
      respond: () =>
        new Reply({
          status: 200,
          type: 'text/javascript; charset=utf-8',
          body: readFileSync(path.join(__dirname, 'orderSection.js')),
        }),
    },
    ...orderDeskRoutes(state, outside),
    uploadRoute(state),
    accountBannerRoute,
    {
      host,
      method: 'GET',
      path: '/now',
      respond: () => ({
        hosts: [...SERVICE_HOSTS, 'WEB'],
        customers: customers(),
        codes: passwords.list().slice(0, 5),
        ...ordersNow(state, outside),
        uploads: uploadsNow(state),
        callBacks: callBackRequests(books),
        hubs: HUBS.map(({ name }) => name),
        bookedAway: [...state.slotBook.bookedAway],
        slotHints: SLOT_HINTS,
        paymentCities: state.cities.map(({ name, city_code: code }) => ({
          name,
          code,
          isByLink: state.linkCities.has(code),
        })),
        faults: faults.list(),
        mayReadContacts: outside.addressBook.mayBeRead,
        documents: outside.remoteConfig.all(),
        readyDocuments: readyDocuments(state.origin),
        requests: log.entries.slice(-SHOWN_REQUESTS),
        analytics: Object.fromEntries(
          Object.entries(outside.analytics).map(([service, calls]) => [
            service,
            { count: calls.length, latest: calls.slice(-SHOWN_CALLS) },
          ]),
        ),
      }),
    },
    {
      host,
      method: 'GET',
      path: '/sign-in',
      respond: () => ({
        numbers: NUMBERS_TO_TRY,
        newestCode: passwords.list()[0],
        newestMail: newestMails(state)[0],
      }),
    },
    {
      host,
      method: 'POST',
      path: '/faults',
      respond(request) {
        const { kind, ms, status, type, ...sent } = readBody(request, {
          kind: oneOf('slow', 'refused', 'broken', 'unanswered', 'portal'),
          ms: optional(count),
          status: optional(count),
          host: optional(oneOf<HostKey>(...SERVICE_HOSTS, 'WEB')),
          method: optional(oneOf('GET', 'POST', 'PATCH', 'DELETE')),
          path: optional(text),
          times: optional(count),
          every: optional(count),
          type: optional(text),
        })
        const harms: Record<typeof kind, Harm> = {
          slow: { kind: 'slow', ms: ms ?? 3000 },
          refused: { kind: 'refused', status: status ?? 500, body: { type, detail: 'Refused by a switch.' } },
          broken: { kind: 'broken' },
          unanswered: { kind: 'unanswered' },
          portal: { kind: 'portal' },
        }
        const fault: Fault = { ...sent, harm: harms[kind] }
        faults.add(fault)
        return empty
      },
    },
    {
      host,
      method: 'DELETE',
      path: '/faults/:',
      respond(_request, id) {
        faults.remove(Number(id))
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/tokens/expire',
      respond() {
        tokens.expire()
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/slots/book-away',
      respond(request) {
        const { hub, date, time } = readBody(request, {
          hub: oneOf(...HUBS.map(({ name }) => name)),
          date: day,
          time: matching(/^\d\d:[03]0$/, 'Slots begin every half hour.'),
        })
        state.slotBook.bookAway(hub, date, time)
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/slots/lapse',
      respond() {
        state.slotBook.lapseHolds()
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/payment-way',
      respond(request) {
        const { code, isByLink } = readBody(request, { code: text, isByLink: flag })
        if (isByLink) state.linkCities.add(code)
        else state.linkCities.delete(code)
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/contacts',
      respond(request) {
        outside.addressBook.mayBeRead = readBody(request, { mayBeRead: flag }).mayBeRead
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/update',
      respond() {
        outside.update.offer()
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/push',
      respond(request) {
        const message = readBody(request, {
          title: optional(anyText),
          body: optional(anyText),
          data: optional(record),
        })
        outside.stream.send('push', { message })
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/link',
      respond(request) {
        outside.stream.send('deep-link', record(request.json))
        return empty
      },
    },
    {
      host,
      method: 'POST',
      path: '/documents',
      respond(request) {
        const sent = readBody(request, { key: text, document: anyText })
        // An empty text gives the app its built-in document back.
        if (sent.document === '') outside.remoteConfig.remove(sent.key)
        else outside.remoteConfig.set(sent.key, sent.document)
        return empty
      },
    },
  ]
}
