import { fetchWhole, type LimitedFetch } from '@/core/http/fetchWhole'
import { isRecord } from '@/core/plainObjects'

/** One request as the hidden screen of network logs lists it. */
export type LoggedRequest = {
  id: number
  startedAt: number
  method: string
  address: string
  /** The request's body. */
  sent?: string
  /** Missing while the answer is awaited, 0 when none came. */
  status?: number
  durationMs?: number
  answer?: string
}

/** An order's uuid is its token: anybody who has it can cancel the order without signing in. */
const SECRET_NAME = /token|uuid|otp|password|authorization|^access$|^refresh$|^key$/i
const HIDDEN = '•••'

const listeners = new Set<() => void>()
let requests: readonly LoggedRequest[] = []

/** Requests are recorded only while there is a listener. The list is empty at first each time. */
export const requestLog = {
  subscribe(listener: () => void) {
    if (listeners.size === 0) requests = []
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  requests: () => requests,
}

/** Every request of the app to the company's services goes through here. */
export const loggedFetch: LimitedFetch = async (input, init) => {
  if (listeners.size === 0) return fetchWhole(input, init)
  const { id, startedAt } = begin(input, init)
  try {
    const response = await fetchWhole(input, init)
    const answer = maskBody(await response.clone().text())
    update(id, { status: response.status, durationMs: Date.now() - startedAt, answer })
    return response
  } catch (error) {
    update(id, { status: 0, durationMs: Date.now() - startedAt })
    throw error
  }
}

let lastId = 0

function begin(input: RequestInfo | URL, init?: RequestInit): LoggedRequest {
  const { url = String(input), method = 'GET' } = typeof input === 'object' && 'url' in input ? input : {}
  const request: LoggedRequest = {
    id: (lastId += 1),
    startedAt: Date.now(),
    method: init?.method ?? method,
    address: maskQuery(url),
    sent: typeof init?.body === 'string' ? maskBody(init.body) : init?.body ? 'A form' : undefined,
  }
  publish([...requests, request])
  return request
}

const update = (id: number, changes: Partial<LoggedRequest>) =>
  publish(requests.map(request => (request.id === id ? { ...request, ...changes } : request)))

function publish(next: readonly LoggedRequest[]) {
  requests = next
  listeners.forEach(listener => listener())
}

const maskQuery = (address: string) =>
  address.replace(/([?&])([^=&]+)=[^&]*/g, (pair, separator: string, name: string) =>
    SECRET_NAME.test(name) ? `${separator}${name}=${HIDDEN}` : pair,
  )

function maskBody(text: string): string {
  try {
    return JSON.stringify(JSON.parse(text), maskValue, 2)
  } catch {
    return text
  }
}

function maskValue(name: string, value: unknown): unknown {
  if (SECRET_NAME.test(name) && !isRecord(value)) return HIDDEN
  return typeof value === 'string' ? maskQuery(value) : value
}
