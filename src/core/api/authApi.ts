/*
 * Requests a one-time code and exchanges it for tokens through a client without sign-in, then
 * reads the account through the signed-in one. Deletion bypasses both clients and builds its own
 * request with the current token.
 */
import type { RecordId } from '@/core/api/customerRecords'
import { createApiClient } from '@/core/http/apiClient'
import { exchange, failureText, isAccepted } from '@/core/http/exchange'
import { asTokens, CLIENT_HEADERS } from '@/core/http/tokenRenewal'
import { uri } from '@/core/http/uri'
import { asRecord, asText } from '@/core/readers'
import { settings } from '@/core/settings'
import { getAuthToken } from '@/core/store/storeAccess'

const { AUTH_HOST } = settings
const open = createApiClient(AUTH_HOST)
const signedIn = createApiClient(AUTH_HOST, true)

export type OtpGenerateRequest = {
  mobile_number: string
  /**
   * Either true or left out: the type doesn't allow false.
   */
  customer_auto_fetch_message?: true
  resend?: true
  /** Names this app in the message, so that the phone may read the code out of it. */
  auto_fetch_hash?: string | string[]
}

export type OtpValidateRequest = { otp: string; mobile_number: string; is_firebase_token_required: boolean }

export type LoginTokens = { access: string; refresh: string; custom_token?: string }

/**
 * No field is marked as required, so callers must expect any of them to be missing.
 */
const asAccount = asRecord({ mobile_number: asText, email: asText, uuid: asText })

export const generateOtp = (request: OtpGenerateRequest) => open.post<unknown>('/user/otp/generate/', request)
export const verifyOtp = (check: OtpValidateRequest) =>
  open.post<LoginTokens>('/user/otp/validate/', check, { read: asTokens })
export const getUser = () => signedIn.get('/user/', { read: asRecord({ result: asAccount }) })

/** Doesn't use the clients: after a refused deletion they would renew the tokens and try again. */
export async function deleteUser(customerId: RecordId) {
  // The token is fetched for this very call, and its header comes after the shared ones so that
  // none of them can replace it.
  const outcome = await exchange(AUTH_HOST + uri`/user/${customerId}/`, {
    method: 'DELETE',
    headers: { ...CLIENT_HEADERS, Authorization: `Bearer ${await getAuthToken()}` },
    body: '{}',
  })
  // What is thrown is the result of `failureText`, not the outcome itself.
  if (!isAccepted(outcome)) throw failureText(outcome)
  return outcome
}
