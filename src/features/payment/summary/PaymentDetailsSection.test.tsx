/*
 * Renders the price section with different sets of prices and compares its whole text, row by row
 * in order.
 */
import { render, screen } from '@testing-library/react-native'
import { PaymentDetailsSection } from '@/features/payment/summary/PaymentDetailsSection'
import type { Prices } from '@/features/payment/summary/prices'

const FREE_COLLECTION = 'Collection Charges₹100 FREE'
/**
 * The numbers in the placeholders run backwards, yet the expected row reads "After 8 at night":
 * the bold texts fill the places in the order in which these stand in the sentence.
 */
const late = {
  reason: 'Late visit',
  amount: 50,
  description: { text: 'After {1} at {0}', boldTextArray: ['8', 'night'] },
}

// A zero MRP discount has no row, but a zero coupon discount has one. The fixed collection row
// goes away only where the first charge is above 0.
test.each<[string, Prices, string[]]>([
  ['no estimation', {}, []],
  [
    'both discounts, as they came',
    { subTotal: 1200, mrpDiscount: 200, discount: 150.5, toPay: 849.5 },
    ['Total MRP₹1200', 'Discount on MRP- ₹200', 'Coupon discount - ₹150.5', FREE_COLLECTION, 'To Pay₹849.5'],
  ],
  [
    'a free order',
    { mrpDiscount: 0, discount: 0, toPay: 0 },
    ['Coupon discount - ₹0', FREE_COLLECTION, 'To Pay₹0'],
  ],
  [
    'a waived charge',
    { toPay: 600, directCharges: [{ reason: 'Home visit', amount: 100, is_strike_off: true }] },
    ['Home visit100 FREE', 'To Pay₹600'],
  ],
  [
    'a first charge of nothing',
    { toPay: 650, directCharges: [{ reason: 'Packing', amount: 0 }, late] },
    ['Packing₹0', 'Late visit₹50After 8 at night', FREE_COLLECTION, 'To Pay₹650'],
  ],
])('%s', (_name, prices, rows) => {
  render(<PaymentDetailsSection {...prices} screenName="MemberDetails" />)
  if (rows.length === 0) expect(screen.toJSON()).toBeNull()
  else expect(screen.root).toHaveTextContent(`Payment Summary${rows.join('')}`)
})
