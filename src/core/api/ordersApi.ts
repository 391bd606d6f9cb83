/*
 * Sends an order's requests: placing it, paying for it, following it, cancelling it and
 * rescheduling it. Placing yields an `oms_request_id` and a `token`, and the payment calls need
 * exactly that pair. Calls through the API clients leave failures to the client, while
 * `payOrderV2` and `getOrFail` use `loggedFetch` directly and so check the status and the body
 * themselves.
 */
import { asActiveOrder, asId, type RecordId } from '@/core/api/customerRecords'
import { asOrderRecord } from '@/core/api/orderRecords'
import { createApiClient } from '@/core/http/apiClient'
import { senselessText } from '@/core/http/apiError'
import { readBody } from '@/core/http/exchange'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { loggedFetch } from '@/core/http/requestLog'
import { uri } from '@/core/http/uri'
import {
  asBoolean,
  asFilledRecord,
  asFilledText,
  asList,
  asRecord,
  asText,
  required,
  type Read,
  type Reader,
} from '@/core/readers'
import { settings } from '@/core/settings'

const { API_HOST, API_HOST_V2 } = settings
const open = createApiClient(API_HOST)
const main = createApiClient(API_HOST, true)
const mainV2 = createApiClient(API_HOST_V2, true)
const mainV4 = createApiClient(settings.API_HOST_V4, true)

/**
 * Named as in `PlacedOrder`, so a placed order can be passed on as it is. The `OrderKey` of
 * `orderRecords` calls the first value `id` and doesn't fit here.
 */
type OrderKey = { oms_request_id: RecordId; token: string }

// Placing and paying

/** An order was placed only when the answer names it. */
const PLACED_ORDER = { oms_request_id: required(asId), token: required(asFilledText), status: asText }
const asPlacedOrder = asRecord(PLACED_ORDER)
export type PlacedOrder = Read<typeof asPlacedOrder>

const asSdkPayload = asRecord({ processor_sdk_payload: asFilledRecord })

/**
 * The id and token stay required here, so a payment link alone doesn't make a checkout. The link
 * and the SDK payload are optional, and callers must cope without them.
 */
const asCheckoutResponse = asRecord({
  ...PLACED_ORDER,
  payment_link: asFilledText,
  sdk_payload: asSdkPayload,
})
export type CheckoutResponse = Read<typeof asCheckoutResponse>

/** The order may be placed even if the app stops waiting for the answer. */
const longestWaitMs = 120_000

/** Places an order whose visits have their slots. */
export const getOrderSummaryCheckout = (form: FormData) =>
  mainV2.post('/order/customer/estimation/checkout/?version=v3', form, {
    longestWaitMs,
    read: asCheckoutResponse,
  })

/** Places an order without slots. The company calls to settle the visit. */
export const orderTest = (form: FormData) =>
  mainV2.post('/order/customer/direct/?version=v2', form, { longestWaitMs, read: asPlacedOrder })

/**
 * No reader is passed: the type argument describes the answer but checks nothing at run time.
 */
export const getOrderSummaryCheckoutStatus = ({ oms_request_id, token }: OrderKey) =>
  main.get<{ payment_status?: string }>('/order/customer/direct/payment/status/', {
    query: { oms_request_id, token },
  })

const asPaymentStart = asRecord({
  payment_link: asFilledText,
  sdk_payload: asSdkPayload,
  is_new_payment_flow_enabled: asBoolean,
})
export type PaymentStart = Read<typeof asPaymentStart>

export async function payOrderV2({ oms_request_id, token }: OrderKey): Promise<PaymentStart> {
  const response = await loggedFetch(`${API_HOST_V2}/order/customer/direct/payment/`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ oms_request_id, token }),
  })
  // A 404 or 500 arrives as a response, and its body would otherwise be read as a payment start.
  if (response.status >= 300) throw new Error("Couldn't generate the payment link")
  // JSON that can't be read as a payment start becomes an empty record, so the caller finds no
  // link rather than an error. A body that isn't JSON still rejects.
  return asPaymentStart(await response.json()) ?? {}
}

// Following

export const getPatientActiveOrder = (version: 'v1' | 'v2' = 'v2') =>
  (version === 'v1' ? main : mainV2).get('/customer/orders/', {
    read: asRecord({ data: asList(asActiveOrder) }),
  })

/**
 * An answer without a readable order under `data` is refused, and the order itself needs its `id`
 * and `customer_details`.
 */
export const getOrderDetails = (orderId: RecordId, orderToken: string) =>
  mainV4.get(uri`/order/details/?oms_request_id=${orderId}&token=${orderToken}`, {
    read: asRecord({ data: required(asOrderRecord) }),
  })

/** Takes both values as the order gives them: they are escaped already. */
export const getInvoiceURL = (invoiceId: RecordId, token: string) =>
  getOrFail(`/invoice/${invoiceId}/?token=${token}`, asRecord({ invoice_url: asFilledText }))

/** The page on which the customer rates the collection visit. */
export const tervoRating = (orderId: RecordId) =>
  getOrFail(uri`/order/tervo/feebacklink/?oms_request_id=${orderId}`, asRecord({ result: asFilledText }))

async function getOrFail<Body>(path: string, read: Reader<Body>): Promise<Body> {
  // The path is appended to the host as it stands, so it must begin with a slash and be escaped
  // beforehand.
  const response = await loggedFetch(API_HOST + path)
  // Only 200 passes, so even a 204 is thrown. The thrown value is the response itself, not an
  // `Error`, which lets a catcher look at its status.
  if (response.status !== HTTP_STATUS_CODES.OK) throw response
  const body = read(await readBody(response))
  if (body === undefined) throw senselessText()
  return body
}

// Moving and cancelling

type Cancellation = {
  /**
   * The same kind of id that placing calls `oms_request_id`, but under another name, so a
   * `PlacedOrder` can't be spread into this body.
   */
  request_id: string
  token: string
  cancellation_explanation: string
  cancellation_reason: unknown
}

export const cancelOrder = (cancellation: Cancellation) => open.patch<unknown>('/order/cancel/', cancellation)

type Rescheduling = {
  request_id: string
  token: string
  requested_slot_time: string
  reschedule_reason: unknown
}

export const rescheduleOrder = (change: Rescheduling) => open.patch<unknown>('/order/reschedule/', change)

const asOrderReason = asRecord({ id: required(asId), reason: required(asText) })
export type OrderReason = Read<typeof asOrderReason>

/** Type 1: reasons to reschedule; 2: to cancel. */
export const getReasons = (type: 1 | 2 = 1) =>
  main.get(uri`/order/reasons/?reason_type=${type}`, { read: asList(asOrderReason) })
