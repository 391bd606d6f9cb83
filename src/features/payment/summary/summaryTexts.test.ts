import { formatTimeLeft } from '@/features/payment/summary/hold-countdown/formatTimeLeft'
import { buttonText } from '@/features/payment/summary/PaymentSummaryScreenBottomSection'

const FLOW = { payNowCTA: 'Pay ₹{0} & Confirm', confirmOrderCTA: 'Confirm' }

test.each([
  ['an order with a price', FLOW, 1200.5, true, 'Pay ₹1200.5 & Confirm'],
  ['a free order', FLOW, 0, true, 'Confirm'],
  ['an order that can’t be paid yet', FLOW, 1200, false, 'Confirm'],
  ['a document without a sentence', {}, 1200, true, 'Pay ₹1200'],
  ['a sentence without a place for the price', { payNowCTA: 'Go' }, 1200, true, 'Go'],
])('the button for %s', (_name, flow, price, canBePaid, expected) => {
  expect(buttonText(flow, price, canBePaid)).toBe(expected)
})

test.each([
  [0, '00m : 00s'],
  [61, '01m : 01s'],
  [6000, '100m : 00s'],
])('%i seconds are left', (seconds, expected) => expect(formatTimeLeft(seconds)).toBe(expected))
