/*
 * Reads and changes the signed-in customer's record, and handles the email address and feedback
 * that belong to it. Creating, patching and uploading a file share one reader, so callers treat
 * their answers alike.
 */
import { asCustomerProfile, type CustomerProfile } from '@/core/api/customerRecords'
import { createApiClient } from '@/core/http/apiClient'
import { createForm } from '@/core/http/form'
import { uri } from '@/core/http/uri'
import { asBoolean, asRecord, asText, required, type Read } from '@/core/readers'
import { settings } from '@/core/settings'
import type { UploadFile } from '@/platform/device/files/formFiles.types'

const main = createApiClient(settings.API_HOST, true)

/** `return_self_relation` adds the customer's own entry to the family if it is missing. */
export type CustomerFields = CustomerProfile & { return_self_relation?: true }

/**
 * Here `result` may be missing, while `getPatient` requires it: a change can succeed without
 * sending the record back, but a read without a record is of no use.
 */
const asChangedCustomer = asRecord({ result: asCustomerProfile })

export const getPatient = () =>
  main.get('/customer/', { read: asRecord({ result: required(asCustomerProfile) }) })

export const createPatient = (fields: CustomerFields) =>
  main.post('/customer/', fields, { read: asChangedCustomer })

export const updatePatientApi = (fields: CustomerFields) =>
  main.patch('/customer/', fields, { read: asChangedCustomer })

/**
 * The file goes out alone, as a list of one under the field's name. The form is awaited first, so
 * a failure there means that no request is made.
 */
export const uploadPatientFile = async (fieldName: string, file: UploadFile) =>
  main.patch('/customer/', await createForm({}, { [fieldName]: [file] }), { read: asChangedCustomer })

const asMaskedEmail = asRecord({
  /** Missing or empty if the company knows no address. */
  email: asText,
  is_email_verified: asBoolean,
  has_unsubscribed_to_emails: asBoolean,
})
export type MaskedEmailResponse = Read<typeof asMaskedEmail>

/**
 * The number is part of the query, so it must be given even though the client is signed in.
 */
export const getMaskedEmail = ({ mobile_number }: { mobile_number: string }) =>
  main.get(uri`/customer/email/?mobile_number=${mobile_number}`, { read: asMaskedEmail })

export const resendEmailVerification = ({ email }: { email: string }) =>
  main.post<unknown>('/customer/resend_email_verification/', { email })

export type AppFeedback = { request_id: string; feedback_reason: string; mobile_number: string | null }

/**
 * The type of the answer is only declared: no reader is passed to check it.
 */
export const submitFeedbackApi = (feedback: AppFeedback) =>
  main.post<{ result?: string }>('/customer/feedback/', feedback)
