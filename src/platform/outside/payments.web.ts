import { quietMoment } from '@/platform/device/quietMoment'
import { outsideServices } from './outsideServices.web'
import type { PaymentSdk } from './payments.types'

const send = async (call: 'initiate' | 'process', request: string) => {
  await outsideServices.post('/payments/', { call, request }).catch(() => undefined)
}

export const payments: PaymentSdk = {
  isAvailable: () => outsideServices.isReachable,
  createHyperServices: () => undefined,
  initiate: request => void quietMoment().then(() => send('initiate', request)),
  process: request => void send('process', request),
  onEvent: listener => outsideServices.on('payment', event => listener(String(event))),
}
