import { createHash } from 'node:crypto'
import type { CompanyState } from '../state'
import type { Order, PatientOrder } from './order'
import { readyTests } from './reports'

type Site = Pick<CompanyState, 'siteOrigin'>

/** A key that opens one thing of an order and nothing else. So customers can pass its link on. */
export const keyTo = ({ uuid }: Order, thing: string) =>
  createHash('sha256').update(`${uuid} ${thing}`).digest('hex').slice(0, 24)

export type OrderFile = 'report' | 'invoice'

/** Reports and invoices have different keys. An employer who gets an invoice can't open the report with its key. */
export const keyToFile = (order: Order, file: OrderFile, { id }: PatientOrder) =>
  keyTo(order, `${file} ${id}`)

export const verificationAddress = ({ siteOrigin }: Site, key: string) => `${siteOrigin}/verify-email/${key}`

/** The page where customers see how the collecting person comes closer. */
export const visitAddress = ({ siteOrigin }: Site, order: Order) =>
  `${siteOrigin}/visit/${order.id}/${keyTo(order, 'visit')}`

/** The page where customers say how the visit was. */
export const feedbackAddress = ({ siteOrigin }: Site, order: Order) =>
  `${siteOrigin}/feedback/${order.id}/${keyTo(order, 'feedback')}`

const fileAddress =
  (file: OrderFile) =>
  ({ siteOrigin }: Site, order: Order, patient: PatientOrder) =>
    `${siteOrigin}/files/${file}/${patient.id}.pdf?token=${keyToFile(order, file, patient)}`

export const invoiceAddress = fileAddress('invoice')

/**
 * When more tests are ready, the report's address changes. Otherwise a customer who saved the first tests would never
 * see the rest.
 */
export const reportAddress = (site: Site, order: Order, patient: PatientOrder) =>
  `${fileAddress('report')(site, order, patient)}&tests=${readyTests(order).size}`

/**
 * There is no page at this address. The app takes the number and the token out of it, and asks for the file's own
 * address.
 */
export const publicInvoiceAddress = (order: Order, patient: PatientOrder) =>
  `https://velzin.example/invoice/${patient.id}?token=${keyToFile(order, 'invoice', patient)}`
