import { createHash } from 'node:crypto'
import type { CompanyState } from '../state'
import type { Order, PatientOrder } from './order'

type Site = Pick<CompanyState, 'siteOrigin'>

/** Opens one thing of an order and nothing else, so that its link can be handed around. */
export const keyTo = ({ uuid }: Order, thing: string | number) =>
  createHash('sha256').update(`${uuid} ${thing}`).digest('hex').slice(0, 24)

export const verificationAddress = ({ siteOrigin }: Site, key: string) => `${siteOrigin}/verify-email/${key}`

/** Where the customer sees the collecting person come. */
export const visitAddress = ({ siteOrigin }: Site, order: Order) =>
  `${siteOrigin}/visit/${order.id}/${keyTo(order, 'visit')}`

/** Where she says how the visit was. */
export const feedbackAddress = ({ siteOrigin }: Site, order: Order) =>
  `${siteOrigin}/feedback/${order.id}/${keyTo(order, 'feedback')}`

export const reportAddress = ({ siteOrigin }: Site, order: Order, { id }: PatientOrder) =>
  `${siteOrigin}/files/report/${id}.pdf?token=${keyTo(order, id)}`

export const invoiceAddress = ({ siteOrigin }: Site, order: Order, { id }: PatientOrder) =>
  `${siteOrigin}/files/invoice/${id}.pdf?token=${keyTo(order, id)}`

/** Nothing stands there: the app takes number and token out of it, and asks for the file's own address. */
export const publicInvoiceAddress = (order: Order, { id }: PatientOrder) =>
  `https://velzin.example/invoice/${id}?token=${keyTo(order, id)}`
