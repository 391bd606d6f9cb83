import { createHash } from 'node:crypto'
import type { CompanyState } from '../state'
import type { Order, PatientOrder } from './order'
import { readyTests } from './reports'

type Site = Pick<CompanyState, 'siteOrigin'>

/** Opens one thing of an order and nothing else, so that its link can be handed around. */
export const keyTo = ({ uuid }: Order, thing: string) =>
  createHash('sha256').update(`${uuid} ${thing}`).digest('hex').slice(0, 24)

export type OrderFile = 'report' | 'invoice'

/** Whoever is sent an invoice, an employer perhaps, can't read the report by it. */
export const keyToFile = (order: Order, file: OrderFile, { id }: PatientOrder) =>
  keyTo(order, `${file} ${id}`)

export const verificationAddress = ({ siteOrigin }: Site, key: string) => `${siteOrigin}/verify-email/${key}`

/** Where the customer sees the collecting person come. */
export const visitAddress = ({ siteOrigin }: Site, order: Order) =>
  `${siteOrigin}/visit/${order.id}/${keyTo(order, 'visit')}`

/** Where she says how the visit was. */
export const feedbackAddress = ({ siteOrigin }: Site, order: Order) =>
  `${siteOrigin}/feedback/${order.id}/${keyTo(order, 'feedback')}`

const fileAddress =
  (file: OrderFile) =>
  ({ siteOrigin }: Site, order: Order, patient: PatientOrder) =>
    `${siteOrigin}/files/${file}/${patient.id}.pdf?token=${keyToFile(order, file, patient)}`

export const invoiceAddress = fileAddress('invoice')

/** A report that has grown has another address: who saved the first tests would otherwise never see the rest. */
export const reportAddress = (site: Site, order: Order, patient: PatientOrder) =>
  `${fileAddress('report')(site, order, patient)}&tests=${readyTests(order).size}`

/** Nothing stands there: the app takes number and token out of it, and asks for the file's own address. */
export const publicInvoiceAddress = (order: Order, patient: PatientOrder) =>
  `https://velzin.example/invoice/${patient.id}?token=${keyToFile(order, 'invoice', patient)}`
