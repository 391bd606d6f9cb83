type Rule = {
  code: string
  /** Off the price of the items; charges stay, unless the whole order is free. */
  off: { percent: number; mostRupees: number } | { rupees: number } | { everything: true }
  leastRupees: number
  isForNewCustomers?: boolean
}

/**
 * The banners of the app's built-in pages name the first two, with their percentage. The last one is for trying an
 * order without a payment.
 */
export const COUPONS: Rule[] = [
  { code: 'VELZIN20', off: { percent: 20, mostRupees: 1000 }, leastRupees: 0, isForNewCustomers: true },
  { code: 'HLVUXJ07', off: { percent: 15, mostRupees: 600 }, leastRupees: 500 },
  { code: 'FAMILY750', off: { rupees: 750 }, leastRupees: 4000 },
  { code: 'ONTHEHOUSE', off: { everything: true }, leastRupees: 0 },
]

/** The facts that decide whether a coupon fits. */
export type Purchase = { itemsRupees: number; chargesRupees: number; isNewCustomer: boolean }

/** The reason why a coupon doesn't fit this purchase. undefined: it fits. */
function objection({ leastRupees, isForNewCustomers }: Rule, { itemsRupees, isNewCustomer }: Purchase) {
  if (isForNewCustomers && !isNewCustomer) return 'This coupon is for your first order only.'
  if (itemsRupees === 0) return 'Add a test or a checkup first.'
  if (itemsRupees < leastRupees) return `This coupon needs an order of ₹${leastRupees} or more.`
  return undefined
}

function savingOf({ off }: Rule, { itemsRupees, chargesRupees }: Purchase) {
  if ('everything' in off) return itemsRupees + chargesRupees
  if ('rupees' in off) return Math.min(off.rupees, itemsRupees)
  return Math.min(off.mostRupees, Math.round((itemsRupees * off.percent) / 100))
}

const DISCOUNT_TYPES = { rupees: 1, percent: 2 }

function discountOf({ off }: Rule) {
  if ('everything' in off) return { discount: 100, discountType: DISCOUNT_TYPES.percent }
  return 'rupees' in off
    ? { discount: off.rupees, discountType: DISCOUNT_TYPES.rupees }
    : { discount: off.percent, discountType: DISCOUNT_TYPES.percent }
}

function couponRecord(rule: Rule) {
  const { code, off, leastRupees, isForNewCustomers } = rule
  const order = isForNewCustomers ? 'your first order' : 'every order'
  return {
    id: COUPONS.indexOf(rule) + 1,
    couponCode: code,
    ...discountOf(rule),
    shortDescription: leastRupees > 0 ? `On ${order} of ₹${leastRupees} or more` : `On ${order}`,
    longDescriptionArray: [
      ...('percent' in off ? [`Saves up to ₹${off.mostRupees}.`] : []),
      'everything' in off
        ? 'Collection charges are on us, too.'
        : 'Counts for tests and checkups, not for collection charges.',
      'One coupon for each order.',
    ],
  }
}

/** The coupons that fit, the largest saving first. A gift comes last: it is for customers who look for it. */
function fittingRules(purchase: Purchase) {
  const rank = (rule: Rule) => ('everything' in rule.off ? 0 : savingOf(rule, purchase))
  return COUPONS.filter(rule => !objection(rule, purchase)).sort((one, other) => rank(other) - rank(one))
}

export const couponList = (purchase: Purchase) => ({
  eligibleCoupons: fittingRules(purchase).map(couponRecord),
  NonEligibleCoupons: COUPONS.filter(rule => objection(rule, purchase)).map(couponRecord),
})

/** Of the coupons that fit, the one that saves most, but never a gift. */
export function bestCoupon(purchase: Purchase) {
  const best = fittingRules(purchase).find(({ off }) => !('everything' in off))
  return best && couponRecord(best)
}

/** Codes may be typed in any case. The answer repeats the code as it was typed. */
export function tryCode(code: string, purchase: Purchase) {
  const rule = COUPONS.find(known => known.code === code.toUpperCase())
  const refusal = rule ? objection(rule, purchase) : 'There is no coupon with this code.'
  if (!rule || refusal) return { voucher_code: code, discount: 0, error_message: refusal }
  const discount = savingOf(rule, purchase)
  return { voucher_code: code, discount, success_message: `You save ₹${discount} with ${rule.code}.` }
}
