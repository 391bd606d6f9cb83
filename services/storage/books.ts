import type { Customer } from '../data/customer'
import type { Order } from '../orders/order'

type Lead = { id: number; leadsToken: string; status: number; form: Record<string, string> }

/** Everything the company gave out or was told, and must still know after a restart. */
export type Books = {
  /** The accounts of the authentication service. Everybody who has ever signed in has a uuid, customer or not. */
  uuids: Record<string, string>
  /** By mobile number. */
  customers: Record<string, Customer>
  accessTokens: Record<string, { mobileNumber: string; expiresAt: number }>
  /** Refresh token to mobile number. */
  refreshTokens: Record<string, string>
  leads: Record<string, Lead>
  /** By request id. */
  orders: Record<string, Order>
  /** Signs the addresses of uploaded files. */
  signingKey: string
  lastId: number
}

export const nextId = (books: Books) => ++books.lastId
