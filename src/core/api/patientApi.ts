/*
 * Holds the requests about a customer: the profile, family members, addresses, doctors, and orders
 * with their prices and payment. Readers turn untyped answers into known shapes, either inside the
 * client through `read` or afterwards on the resolved answer. The second way is used for some
 * writes, where an unreadable answer must not look like a failure. Estimates come before checkout,
 * and the id and token that checkout returns are what the payment calls take.
 */
import {
  asActiveOrder,
  asCustomerProfile,
  asCustomerRelation,
  asId,
  asMembersList,
  asSavedAddress,
} from '@/core/api/customerRecords'
import type { CustomerProfile, CustomerRelation, RecordId, SavedAddress } from '@/core/api/customerRecords'
import { asCreatedDoctor, asDoctor, type Doctor } from '@/core/api/doctorRecords'
import { asCoupon, asEstimation, asOrderEstimation } from '@/core/api/estimationRecords'
import { createApiClient } from '@/core/http/apiClient'
import { createForm } from '@/core/http/form'
import { loggedFetch } from '@/core/http/requestLog'
import { uri } from '@/core/http/uri'
import { asBoolean, asFilledRecord, asFilledText, asList, asRecord, asText, required } from '@/core/readers'
import type { Read } from '@/core/readers'
import { settings } from '@/core/settings'
import type { UploadFile } from '@/platform/device/files/formFiles.types'

const { API_HOST, API_HOST_V2 } = settings
const main = createApiClient(API_HOST, true)
const mainV2 = createApiClient(API_HOST_V2, true)
/**
 * Made without the second argument that `main` gets, though both use the same host. The cart
 * estimate, cancelling and rescheduling go through this one.
 */
const open = createApiClient(API_HOST)

// The customer

/** With `return_self_relation` the customer's own entry among the family is made, should it be missing. */
export type CustomerFields = CustomerProfile & { return_self_relation?: true }

/**
 * `result` isn't required, unlike in `getPatient`: a change answered without the profile still
 * counts as made, and the caller may get no profile back.
 */
const asChangedCustomer = asRecord({ result: asCustomerProfile })

export const getPatient = () =>
  main.get('/customer/', { read: asRecord({ result: required(asCustomerProfile) }) })

export const createPatient = (fields: CustomerFields) =>
  main.post('/customer/', fields, { read: asChangedCustomer })

export const updatePatientApi = (fields: CustomerFields) =>
  main.patch('/customer/', fields, { read: asChangedCustomer })

/**
 * The file is wrapped in a list of one under its field name. The form is awaited first, so if
 * building it fails, no request is sent.
 */
export const uploadPatientFile = async (fieldName: string, file: UploadFile) =>
  main.patch('/customer/', await createForm({}, { [fieldName]: [file] }), { read: asChangedCustomer })

const asMaskedEmail = asRecord({
  /** Missing or empty when the company knows none. */
  email: asText,
  is_email_verified: asBoolean,
  has_unsubscribed_to_emails: asBoolean,
})
export type MaskedEmailResponse = Read<typeof asMaskedEmail>

export const getMaskedEmail = ({ mobile_number }: { mobile_number: string }) =>
  main.get(uri`/customer/email/?mobile_number=${mobile_number}`, { read: asMaskedEmail })

export const resendEmailVerification = ({ email }: { email: string }) =>
  main.post<unknown>('/customer/resend_email_verification/', { email })

export type AppFeedback = { request_id: string; feedback_reason: string; mobile_number: string | null }

export const submitFeedbackApi = (feedback: AppFeedback) =>
  main.post<{ result?: string }>('/customer/feedback/', feedback)

// Family members

export type MemberFields = Partial<Omit<CustomerRelation, 'id'>>

/**
 * Read from the `mainV2` host, while the changes to members below go to `main`.
 */
export const getMembersList = () => mainV2.get('/customer/relation/', { read: asMembersList })

/** An answer without the member is no failure: another try would create them twice. */
export const createCustomerRelation = (fields: MemberFields) =>
  main.post('/customer/relation/', fields).then(asCustomerRelation)

/**
 * The id stands apart from the fields because it goes into the path, and `MemberFields` leaves it
 * out.
 */
export type MemberChange = { data: MemberFields; id: RecordId }

/** An answer without the member took what was sent. */
export const changeCustomerRelation = ({ data, id }: MemberChange): Promise<CustomerRelation> =>
  main
    .patch(uri`/customer/relation/${id}/`, data)
    .then(answer => asCustomerRelation(answer) ?? { ...data, id })

/** The same for callers to whom a refused change is no change: it resolves to nothing. */
export const updateCustomerRelation = (change: MemberChange) =>
  changeCustomerRelation(change).catch(() => undefined)

/**
 * Repeats the key for each member: ids 12 and 15 give "members=12&members=15". The "&" is joined
 * outside `uri`, as it has to stay a separator. An empty list gives an empty text, and the request
 * then names no member.
 */
const memberQuery = (ids: RecordId[]) => ids.map(id => uri`members=${id}`).join('&')

export const deleteMembers = (ids: RecordId[]) =>
  main.delete<unknown>(`/customer/relation/?${memberQuery(ids)}`)

/** Into one member, or into the customer. Only a suggested merge has a version; any other is manual. */
export type MergeRequest = {
  /**
   * The target of the merge. The type doesn't demand that exactly one of these two is set, so that
   * is left to the caller.
   */
  master_member?: RecordId
  master_customer?: RecordId
  merge_members: RecordId[]
  match_algo_version?: unknown
  is_manual: boolean
}

/**
 * The answer goes through the same reader as `getMembersList`, so a caller can handle both results
 * alike.
 */
export const mergeMembers = (data: MergeRequest) =>
  main.post('/customer/relation/merge/', data, { read: asMembersList })

/**
 * Shares its path with `mergeMembers`, and only the method tells them apart: POST merges, DELETE
 * turns the suggestion down. The members travel in the query here, not in a body.
 */
export const dismissMerge = (ids: RecordId[]) =>
  main.delete<unknown>(`/customer/relation/merge/?${memberQuery(ids)}`)

/**
 * Takes the same fields as the customer's own profile, but the relation id in the path directs
 * them to a family member.
 */
export const updatePatientForFamilyMember = (fields: CustomerFields, relationId: RecordId) =>
  main.post<unknown>(uri`/customer/relation/${relationId}/health_profile/`, fields)

// Addresses

export const getAddresses = () =>
  main.get('/customer/address/', { read: asRecord({ data: asList(asSavedAddress) }) })

export const createAddresses = (address: Omit<SavedAddress, 'id'>) =>
  main.post('/customer/address/', address, { read: asSavedAddress })

/**
 * Without an id there is no path to patch, so nothing is sent and the call resolves to undefined.
 * An id of 0 or an empty text counts as none. The id also stays in the body.
 */
export const updateAddresses = async (address: Partial<SavedAddress>) =>
  address.id ? main.patch<unknown>(uri`/customer/address/${address.id}/`, address) : undefined

// Doctors

export const getDoctors = (mobileNumber: string, version: 'v1' | 'v2' = 'v1') =>
  main.get(
    (version === 'v1' ? API_HOST : API_HOST_V2) + uri`/customer/doctors/?mobile_number=${mobileNumber}`,
    // A customer without doctors may get no body at all.
    { read: answer => asList(asDoctor)(answer) ?? [] },
  )

type NewDoctor = { doctor_name: string; doctor_number: string }

/** An answer without the doctor is no failure: another try would add them twice. */
export async function addDoctor(doctor: NewDoctor): Promise<Doctor | undefined> {
  // A full address is given because this path lives on the other host, and `main` is used for it
  // just as in `getDoctors`. The answer is read after the request has resolved, so an unreadable
  // one gives undefined instead of an error.
  const added = asCreatedDoctor(await main.post(`${API_HOST_V2}/customer/create/doctors/`, doctor))
  // The creating service says `doctor_name` and `doctor_number` where a `Doctor` has `name` and
  // `mobile_number`. Renaming them here lets a new doctor join the list from `getDoctors`.
  return added && { id: added.id, name: added.doctor_name, mobile_number: added.doctor_number }
}

// Orders, their prices and their payment

type OrderKey = { oms_request_id: RecordId; token: string }

/**
 * Takes an abort signal, so a caller can drop an estimate it no longer needs. The two calls that
 * place an order take none.
 */
export const fetchCartEstimationDetails = (form: FormData, signal?: AbortSignal) =>
  open.post('/order/customer/cart-estimation/?version=v3', form, { signal, read: asEstimation })

export const getOrderSummaryPageDetails = (form: FormData, signal?: AbortSignal) =>
  mainV2.post('/order/customer/estimation/?version=v3', form, { signal, read: asOrderEstimation })

/** An order was placed only when the answer names it. */
const PLACED_ORDER = { oms_request_id: required(asId), token: required(asFilledText), status: asText }
const asPlacedOrder = asRecord(PLACED_ORDER)
export type PlacedOrder = Read<typeof asPlacedOrder>

const asSdkPayload = asRecord({ processor_sdk_payload: asFilledRecord })

/**
 * Spreading `PLACED_ORDER` keeps the id and token required, so an answer with just a payment link
 * is no checkout. Both ways to pay are optional.
 */
const asCheckoutResponse = asRecord({
  ...PLACED_ORDER,
  payment_link: asFilledText,
  sdk_payload: asSdkPayload,
})
export type CheckoutResponse = Read<typeof asCheckoutResponse>

/** An order that is given up may be placed all the same. */
const longestWaitMs = 120_000

export const getOrderSummaryCheckout = (form: FormData) =>
  mainV2.post('/order/customer/estimation/checkout/?version=v3', form, {
    longestWaitMs,
    read: asCheckoutResponse,
  })

export const orderTest = (form: FormData) =>
  mainV2.post('/order/customer/direct/?version=v2', form, { longestWaitMs, read: asPlacedOrder })

/**
 * The caller must expect `payment_status` to be missing: no reader checks this answer.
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
  // Bypasses the API clients, so the method, the content type and the JSON body are set by hand.
  const response = await loggedFetch(`${API_HOST_V2}/order/customer/direct/payment/`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ oms_request_id, token }),
  })
  // Any status from 300 up becomes one plain error, and the response with its details isn't passed
  // on.
  if (response.status >= 300) throw new Error("Couldn't generate the payment link")
  // Unreadable JSON yields an empty record, so callers must check for a link or payload before
  // they go on to pay.
  return asPaymentStart(await response.json()) ?? {}
}

export type VoucherListRequest = {
  devicePlatform: string
  userNumber: string
  cityCode?: string
  requestValue: number
  orders?: unknown[]
  userType: 'NEW_USER' | 'OLD_USER'
}

/**
 * The two keys differ in their first capital. A reader finds a field by its exact name, so both
 * must stay spelled as they are.
 */
const asVoucherListResponse = asRecord({
  eligibleCoupons: asList(asCoupon),
  NonEligibleCoupons: asList(asCoupon),
})
export type VoucherListResponse = Read<typeof asVoucherListResponse>

export const getApplicableCoupons = (request: VoucherListRequest) =>
  main.post('/order/all-vouchers/', request, { read: asVoucherListResponse })

/**
 * The version picks just the host; path and reader are the same for both.
 */
export const getPatientActiveOrder = (version: 'v1' | 'v2' = 'v2') =>
  (version === 'v1' ? main : mainV2).get('/customer/orders/', {
    read: asRecord({ data: asList(asActiveOrder) }),
  })

/**
 * The id is called `request_id` here and `oms_request_id` in `OrderKey`, so one can't be passed
 * for the other.
 */
export type Cancellation = {
  request_id: string
  token: string
  cancellation_explanation: string
  cancellation_reason: unknown
}

export const cancelOrder = (cancellation: Cancellation) => open.patch<unknown>('/order/cancel/', cancellation)

export type Rescheduling = {
  request_id: string
  token: string
  requested_slot_time: string
  reschedule_reason: unknown
}

export const rescheduleOrder = (change: Rescheduling) => open.patch<unknown>('/order/reschedule/', change)

/**
 * A reason needs both its id, to be sent back, and its text, to be shown.
 */
const asOrderReason = asRecord({ id: required(asId), reason: required(asText) })
export type OrderReason = Read<typeof asOrderReason>

/** Type 1: reasons to reschedule; 2: to cancel. */
export const getReasons = (type: 1 | 2 = 1) =>
  main.get(uri`/order/reasons/?reason_type=${type}`, { read: asList(asOrderReason) })
