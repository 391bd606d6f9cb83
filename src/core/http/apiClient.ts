import { senselessText } from '@/core/http/apiError'
import type { Outcome } from '@/core/http/exchange'
import { exchange, failureText, isAccepted, statusOf } from '@/core/http/exchange'
import { HTTP_STATUS_CODES } from '@/core/http/httpStatusCodes'
import { noteChange } from '@/core/http/newestAnswer'
import type { StoreLink } from '@/core/http/storeLink'
import { linkStore, storeLink } from '@/core/http/storeLink'
import { CLIENT_HEADERS, renewTokens } from '@/core/http/tokenRenewal'
import type { Reader } from '@/core/readers'
import { currentSession } from '@/core/store/session'

type Method = 'GET' | 'POST' | 'PATCH' | 'DELETE'

type Options<Body> = {
  /** Form-encoded, in the given order. */
  query?: Record<string, string | number>
  headers?: Record<string, string>
  signal?: AbortSignal
  /** In place of the limit of `fetchWhole`, for an answer that may take longer. */
  longestWaitMs?: number
  /** Gives the answer its true type. The call fails when the answer reads as missing. */
  read?: Reader<Body>
}

/**
 * Each call resolves to the answer's body, or to the whole answer, with its status, when the body is empty.
 * It fails with the JSON text of an `ApiError`. A form is sent as it stands, any other body as JSON.
 */
type ApiClient = {
  get<Body>(path: string, options?: Options<Body>): Promise<Body>
  post<Body>(path: string, body: unknown, options?: Options<Body>): Promise<Body>
  patch<Body>(path: string, body: unknown, options?: Options<Body>): Promise<Body>
  delete<Body>(path: string, body?: unknown, options?: Options<Body>): Promise<Body>
}

/** Hands the store to all clients. Called once, before the first request. */
export function initApiClient(
  store: StoreLink['store'],
  saveTokens: StoreLink['saveTokens'],
  logoutUser: StoreLink['logoutUser'],
  setNetworkError: StoreLink['setNetworkError'],
) {
  linkStore({ store, saveTokens, logoutUser, setNetworkError })
}

/** If a one-time password is refused, the tokens aren't renewed. */
const OTP_VALIDATION = '/user/otp/validate/'

/** The customer's record, family and addresses. */
const CUSTOMERS_DATA = '/customer/'

/**
 * A path that is a full address goes to that host, by the same rules. A request that fails isn't sent again, except once
 * with renewed tokens.
 */
export function createApiClient(baseAddress: string, isAuthenticated = false): ApiClient {
  async function call<Body>(
    method: Method,
    path: string,
    body: unknown,
    options: Options<Body> = {},
  ): Promise<Body> {
    const session = currentSession()
    const address = join(baseAddress, path) + queryText(path, options.query)
    const { signal, longestWaitMs, headers } = options
    const send = (token: string) =>
      exchange(address, { method, signal, longestWaitMs, ...content(body, token, headers) })

    const token = isAuthenticated ? accessToken() : ''
    let outcome = await send(token)
    if (isAuthenticated && path !== OTP_VALIDATION && statusOf(outcome) === HTTP_STATUS_CODES.UNAUTHORIZED) {
      const renewal = await renewTokens(token, session)
      outcome = renewal.isRenewed ? await send(accessToken()) : (renewal.outcome ?? outcome)
    }
    const isSameCustomer = session === currentSession()
    if (isAccepted(outcome)) {
      if (method !== 'GET' && path.startsWith(CUSTOMERS_DATA) && isSameCustomer) noteChange()
      return readAnswer(outcome.data || outcome, options.read)
    }
    if (hadNoAnswer(outcome) && isSameCustomer) reportNetworkError()
    throw failureText(outcome)
  }

  return {
    get: (path, options) => call('GET', path, undefined, options),
    post: (path, body, options) => call('POST', path, body, options),
    patch: (path, body, options) => call('PATCH', path, body, options),
    delete: (path, body, options) => call('DELETE', path, body, options),
  }
}

function readAnswer<Body>(answer: unknown, read?: Reader<Body>): Body {
  if (!read) return answer as Body
  const body = read(answer)
  if (body === undefined) throw senselessText()
  return body
}

const accessToken = () => storeLink()?.store.getState().auth.accessToken ?? ''

function content(body: unknown, token: string, given?: Record<string, string>) {
  const headers: Record<string, string> = { ...CLIENT_HEADERS, ...given }
  if (token) headers.Authorization = `Bearer ${token}`
  if (!(body instanceof FormData)) return { headers, body: JSON.stringify(body) }
  // The platform writes this header itself, with the boundary that separates the form's parts.
  delete headers['Content-Type']
  return { headers, body }
}

const join = (baseAddress: string, path: string) =>
  /^https?:/.test(path) ? path : `${baseAddress}/${path.replace(/^\//, '')}`

function queryText(path: string, query?: Options<unknown>['query']) {
  if (!query) return ''
  const pairs = Object.entries(query).map(([name, value]) => [name, String(value)])
  return (path.includes('?') ? '&' : '?') + new URLSearchParams(pairs).toString()
}

const hadNoAnswer = (outcome: Outcome) => 'noAnswer' in outcome && outcome.noAnswer === 'ERR_NETWORK'

function reportNetworkError() {
  const link = storeLink()
  link?.store.dispatch(link.setNetworkError('Network Error'))
}
