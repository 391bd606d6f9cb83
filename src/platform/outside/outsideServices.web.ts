import { quietMoment } from '@/platform/device/quietMoment'
import { givenSettings } from '@/platform/start/givenSettings'
import { onPushedEvent } from './pushedEvents.web'

const host =
  typeof givenSettings.OUTSIDE_SERVICES_HOST === 'string' ? givenSettings.OUTSIDE_SERVICES_HOST : ''
const REPORT_TIMEOUT_MS = 10_000

/** The analytics services that take reports. */
type Service = 'appsFlyer' | 'cleverTap' | 'mixpanel' | 'firebase' | 'clarity' | 'bugsnag'
type OnEvent = Parameters<typeof onPushedEvent> extends [string, ...infer Rest] ? Rest : never
type Report = { call: string; name?: string } & Record<string, unknown>

async function request(path: string, options?: RequestInit): Promise<Response> {
  if (!host) throw new Error('No outside services are set up.')
  const response = await fetch(host + path, options)
  if (!response.ok) throw new Error(`An outside service answered ${response.status}.`)
  return response
}

const post = (path: string, body: object, options?: RequestInit) =>
  request(path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
    ...options,
  })

/** This browser's id at the outside services; it stays the same as long as the browser keeps its storage. */
export function deviceId(): string {
  const key = 'outside/device'
  const known = localStorage.getItem(key)
  if (known) return known
  const created = crypto.randomUUID()
  localStorage.setItem(key, created)
  return created
}

let lastReport: Promise<unknown> = Promise.resolve()

/** In the browser one host plays all the outside services of the phones. */
export const outsideServices = {
  isReachable: host !== '',
  get: async (path: string, options?: RequestInit): Promise<unknown> => (await request(path, options)).json(),
  post: async (path: string, body: object): Promise<unknown> => {
    const answer = await (await post(path, body)).text()
    return answer ? JSON.parse(answer) : undefined
  },

  /**
   * Reports leave one after the other, so that they arrive in the order of the events. They leave in quiet moments, so
   * that they slow down neither taps nor the start.
   */
  report(service: Service, report: Report): void {
    if (!host) return
    const send = () =>
      post(`/analytics/${service}/`, report, {
        keepalive: true,
        signal: AbortSignal.timeout(REPORT_TIMEOUT_MS),
      })
    lastReport = lastReport
      .then(quietMoment)
      .then(send)
      .catch(() => undefined)
  },

  /** Gives back the function that ends the listening. */
  on(...[name, listener]: OnEvent): () => void {
    return host ? onPushedEvent(`${host}/events/?device=${deviceId()}`, name, listener) : () => undefined
  },
}
