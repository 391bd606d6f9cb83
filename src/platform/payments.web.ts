import { outsideServices } from './outsideServices.web'
import type { PaymentSdk } from './payments.types'

const send = (call: 'initiate' | 'process', request: string) => {
  outsideServices.post('/payments/', { call, request }).catch(() => undefined)
}

export const payments: PaymentSdk = {
  createHyperServices: () => undefined,
  initiate: request => send('initiate', request),
  process: request => send('process', request),
  onEvent: listener => outsideServices.on('payment', event => listener(String(event))),
}
