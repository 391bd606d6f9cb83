type Rule = {
  code: string
  /** Off the price of the items; charges stay. */
  off: { percent: number; mostRupees: number } | { rupees: number }
  leastRupees: number
  isForNewCustomers?: boolean
}

/** The banners of the app's built-in pages name the first two. */
export const COUPONS: Rule[] = [
  { code: 'VELZIN20', off: { percent: 20, mostRupees: 1000 }, leastRupees: 0, isForNewCustomers: true },
  { code: 'HLVUXJ07', off: { percent: 15, mostRupees: 600 }, leastRupees: 500 },
  { code: 'FAMILY750', off: { rupees: 750 }, leastRupees: 4000 },
]

/** What a coupon is judged by. */
export type Purchase = { itemsRupees: number; isNewCustomer: boolean }

/** Why the coupon is not for this purchase. undefined: it is. */
function objection({ leastRupees, isForNewCustomers }: Rule, { itemsRupees, isNewCustomer }: Purchase) {
  if (isForNewCustomers && !isNewCustomer) return 'This coupon is for your first order only.'
  if (itemsRupees === 0) return 'Add a test or a checkup first.'
  if (itemsRupees < leastRupees) return `This coupon needs an order of ₹${leastRupees} or more.`
  return undefined
}

const savingOf = ({ off }: Rule, { itemsRupees }: Purchase) =>
  'rupees' in off
    ? Math.min(off.rupees, itemsRupees)
    : Math.min(off.mostRupees, Math.round((itemsRupees * off.percent) / 100))

const DISCOUNT_TYPES = { rupees: 1, percent: 2 }

export function couponRecord(rule: Rule) {
  const { code, off, leastRupees, isForNewCustomers } = rule
  const order = isForNewCustomers ? 'your first order' : 'every order'
  return {
    id: COUPONS.indexOf(rule) + 1,
    couponCode: code,
    discount: 'rupees' in off ? off.rupees : off.percent,
    discountType: 'rupees' in off ? DISCOUNT_TYPES.rupees : DISCOUNT_TYPES.percent,
    shortDescription: leastRupees > 0 ? `On ${order} of ₹${leastRupees} or more` : `On ${order}`,
    longDescriptionArray: [
      ...('percent' in off ? [`Saves up to ₹${off.mostRupees}.`] : []),
      'Counts for tests and checkups, not for collection charges.',
      'One coupon for each order.',
    ],
  }
}

/** Of the coupons that fit, the one that saves most. */
export function bestCoupon(purchase: Purchase) {
  const [best] = COUPONS.filter(rule => !objection(rule, purchase)).sort(
    (one, other) => savingOf(other, purchase) - savingOf(one, purchase),
  )
  return best && couponRecord(best)
}

/** Codes may be typed in any case. The answer names the code as it came. */
export function tryCode(code: string, purchase: Purchase) {
  const rule = COUPONS.find(known => known.code === code.toUpperCase())
  const refusal = rule ? objection(rule, purchase) : 'There is no coupon with this code.'
  if (!rule || refusal) return { voucher_code: code, discount: 0, error_message: refusal }
  const discount = savingOf(rule, purchase)
  return { voucher_code: code, discount, success_message: `You save ₹${discount} with ${rule.code}.` }
}
