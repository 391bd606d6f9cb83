import { getMaskedEmail, type MaskedEmailResponse } from '@/core/api/customerApi'
import type { OrderKey, OrderRecord } from '@/core/api/orderRecords'
import { getOrderDetails } from '@/core/api/ordersApi'

export type LoadedOrder = { order: OrderRecord; reportEmail: MaskedEmailResponse }

/** An order, and the address for its reports. */
export async function loadOrder({ id, token }: OrderKey): Promise<LoadedOrder> {
  const { data: order } = await getOrderDetails(id, token)
  const { customer_number: mobile_number } = order.customer_details
  if (!mobile_number) throw new Error('The order names no customer.')
  return { order, reportEmail: await getMaskedEmail({ mobile_number }) }
}
