/*
 * Plays the payment SDK in the browser: the outside host names the payment page, a sheet shows it,
 * and the final status becomes a 'process_result' event as on the phones. Listeners hear of events
 * from two sources, this document's own sheet and the host's pushed events.
 */
import { quietMoment } from '@/platform/device/quietMoment'
import { outsideServices } from './outsideServices.web'
import type { PaymentSdk } from './payments.types'
import { showPaymentSheet } from './paymentSheet.web'

const listeners = new Set<(event: string) => void>()
let isPaying = false

async function findPage(request: string): Promise<string> {
  const { page } = (await outsideServices.post('/payments/process/', { request })) as { page: string }
  return page
}

async function pay(request: string) {
  // One sheet at a time: a second call during a payment is dropped and gets no event of its own.
  if (isPaying) return
  isPaying = true
  const status = await showPaymentSheet(() => findPage(request))
  // Cleared before the listeners are told, so that one of them can start the next payment at once.
  isPaying = false
  // 'charged' gives `error: false`; any other status, such as 'backpressed', gives `error: true`
  // and can be read in the payload.
  const result = { event: 'process_result', error: status !== 'charged', payload: { status } }
  listeners.forEach(listener => listener(JSON.stringify(result)))
}

/**
 * Nobody waits for this answer, so it yields to more urgent work and a failure is dropped.
 */
const initiate = (request: string) =>
  quietMoment()
    .then(() => outsideServices.post('/payments/initiate/', { request }))
    .catch(() => undefined)

export const payments: PaymentSdk = {
  isAvailable: () => outsideServices.isReachable,
  createHyperServices: () => undefined,
  initiate: request => void initiate(request),
  process: request => void pay(request),
  onEvent(listener) {
    listeners.add(listener)
    const stop = outsideServices.on('payment', event => listener(String(event)))
    return () => {
      stop()
      listeners.delete(listener)
    }
  },
}
