/*
 * Serves an order's tracking and report pages, and its report and invoice as PDF files. The two
 * content routes first ask the tokens who is visiting and then look up what that visitor may see.
 * The files skip the session: a key in the query, made for one kind of file and one patient,
 * decides. Lookups read the order book anew on each request, so a change in an order shows at
 * once.
 */
import { keyToFile, type OrderFile } from '../orders/links'
import type { Order, PatientOrder } from '../orders/order'
import { type CompanyRequest, Reply, type Route } from '../server/exchange'
import { readQuery, text } from '../server/fields'
import type { CompanyState } from '../state'
import { FOREIGN_PATH, foreignPage } from './foreignPage'
import { notice } from './inAppShell'
import { invoiceFile, reportFile } from './orderFiles'
import { reportContent, reportPage } from './reportPage'
import { forbidden, notFound, page } from './shell'
import { trackingContent, trackingPage } from './trackingPage'

const host = 'WEB'
const method = 'GET'

/**
 * Both replies are the same for everyone, so they are built once and shared by all requests.
 */
const signedOut = page(notice('Please sign in', 'We don’t know who is looking at this page.'), 401)
const unknown = page(notice('We can’t find this order', 'Its link may be incomplete.'), 404)

/** The pages about an order that the app shows signed in, and the files that they lead to. */
export function orderPages(state: CompanyState): Route[] {
  const { orderBook, tokens } = state

  // The id is compared as text, just as it stands in the address: '012' doesn't find patient 12.
  const findPatient = (id: string) =>
    orderBook
      .all()
      .flatMap(order => order.patients.map(patient => ({ order, patient })))
      .find(({ patient }) => String(patient.id) === id)

  const file = (kind: OrderFile, write: (order: Order, patient: PatientOrder) => Buffer): Route => ({
    host,
    method,
    path: `/files/${kind}/:`,
    // The patient is looked up first because the expected key is made from the order and patient.
    // An unknown patient gives 404, a wrong key 403, and the file is written after both checks.
    respond(request, name = '') {
      const { token } = readQuery(request, { token: text })
      // The ending is optional: '123.pdf' and '123' lead to the same patient.
      const found = findPatient(name.replace(/\.pdf$/, ''))
      if (!found) return notFound()
      if (keyToFile(found.order, kind, found.patient) !== token) return forbidden()
      const body = write(found.order, found.patient)
      return new Reply({ status: 200, type: 'application/pdf', body })
    },
  })

  // Wraps a lookup so that it runs only for a known visitor. It returns the content, or undefined
  // for the 404 page. Any other text, even an empty one, is sent as a page.
  const forVisitors = (find: (visitor: string, request: CompanyRequest) => string | undefined) => {
    return (request: CompanyRequest) => {
      const visitor = tokens.visitor(request)
      if (!visitor) return signedOut
      const content = find(visitor, request)
      return content === undefined ? unknown : page(content)
    }
  }

  return [
    { host, method, path: '/web-order/tracking', respond: () => page(trackingPage()) },
    {
      host,
      method,
      path: '/web-order/tracking/content',
      respond: forVisitors((_visitor, { query }) => {
        const { id, token } = Object.fromEntries(new URLSearchParams(query))
        // Id and uuid must both belong to the same order. The visitor's own number plays no part
        // here.
        const order = orderBook.all().find(each => each.id === id && each.uuid === token)
        return order && trackingContent(state, order)
      }),
    },
    { host, method, path: '/report', respond: () => page(reportPage()) },
    {
      host,
      method,
      path: '/report/content',
      // This address holds no secret, so the page shows only the visitor's own reports.
      respond: forVisitors((visitor, { query }) => {
        const found = findPatient(new URLSearchParams(query).get('order') ?? '')
        // When no patient is found the left side is undefined, which never equals a visitor's
        // number. A stranger's report and an unknown id therefore get the same answer.
        return found?.order.mobileNumber === visitor
          ? reportContent(state, found.order, found.patient)
          : undefined
      }),
    },
    file('report', reportFile),
    file('invoice', invoiceFile),
    { host, method, path: FOREIGN_PATH, respond: () => page(foreignPage) },
  ]
}
