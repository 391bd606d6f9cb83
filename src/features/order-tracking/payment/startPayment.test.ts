/*
 * Checks which way startPayment takes: the SDK, the payment page, or neither. Each row gives the
 * server's answer, the circumstances and the expected way; the test then looks at the request sent
 * and at the calls that reached the two replaced ways.
 */
import type { PaymentStart } from '@/core/api/ordersApi'
import { startPayment } from '@/features/order-tracking/payment/startPayment'
import { openPaymentPage } from '@/features/payment/openPaymentPage'
import { payments } from '@/platform/outside/payments'
import { pretendServer } from '@/testing/pretendedServer'

jest.mock('@/features/payment/openPaymentPage')

const payload = { requestId: 'r1' }
const inApp = { is_new_payment_flow_enabled: true, sdk_payload: { processor_sdk_payload: payload } }
const byLink = { payment_link: 'https://pay.example/1' }

// Four rows offer both ways at once, which shows their order: the SDK comes first, and the link
// serves only when the SDK is missing or the new flow is off.
test.each<[string, PaymentStart, { hasSdk?: boolean; isHere?: boolean }, string]>([
  ['in the app', { ...inApp, ...byLink }, {}, 'sdk'],
  ['by the link in a build without the SDK', { ...inApp, ...byLink }, { hasSdk: false }, 'link'],
  [
    'by the link while the new flow is off',
    { ...inApp, ...byLink, is_new_payment_flow_enabled: false },
    {},
    'link',
  ],
  ['in no way', {}, {}, 'nothing'],
  ['no more once the customer has gone on', { ...inApp, ...byLink }, { isHere: false }, 'nothing'],
])('an order is paid %s', async (_name, answer, { hasSdk = true, isHere = true }, way) => {
  const sent = pretendServer(() => [200, answer])
  jest.spyOn(payments, 'isAvailable').mockReturnValue(hasSdk)
  // The reset drops calls from the row before, which would spoil the exact comparison below.
  const process = jest.spyOn(payments, 'process').mockReset()
  jest.mocked(openPaymentPage).mockReset()
  await startPayment({ id: 'BLR1', token: 'key' }, () => isHere)
  // Holds for each row, even when the customer has gone, as startPayment checks that only after
  // the answer.
  expect(sent.map(({ body }) => body)).toEqual([{ oms_request_id: 'BLR1', token: 'key' }])
  expect(process.mock.calls).toEqual(way === 'sdk' ? [[JSON.stringify(payload)]] : [])
  expect(jest.mocked(openPaymentPage).mock.calls).toMatchObject(
    way === 'link' ? [[{ id: 'BLR1', token: 'key', link: byLink.payment_link }]] : [],
  )
})
