import type { DirectCharge } from '@/core/api/estimationRecords'

/** Only `charges` is read: the amount that shows as waived when the order has no charge of its own. */
export const COLLECTION_CHARGES_CONFIG = { enabled: false, charges: 100, chargesEnabledBelowOrderPrice: 499 }

export type Prices = {
  subTotal?: number
  mrpDiscount?: number
  /** The coupon's. */
  discount?: number
  directCharges?: DirectCharge[]
  toPay?: number
}

export const isAmount = (rupees?: number): rupees is number => rupees !== undefined && rupees >= 0
