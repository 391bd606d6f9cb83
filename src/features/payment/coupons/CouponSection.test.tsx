/*
 * Checks which coupon texts the section shows for a given estimation, and what its buttons call
 * and report. The section gets mocked functions, so nothing is priced again and its props stay as
 * given after a press. A table of cases covers what is shown, and two tests follow the presses.
 * The mocks are shared and cleared before each test, so calls don't carry over.
 */
import { fireEventAsync, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { CouponSection } from '@/features/payment/coupons/CouponSection'
import { broadcast, showScreen } from '@/testing/showScreen'

jest.mock('@/analytics/EventBroadcaster')

/**
 * Type 2 makes the 15 a percentage, hence the "15% off" in the texts below.
 */
const BEST = { couponCode: 'CARE15', discount: 15, discountType: 2, longDescriptionArray: ['Up to ₹600'] }
/**
 * What sets it apart from a code that nobody has accepted is the success text and the discount;
 * the voucher alone doesn't count as applied.
 */
const ACCEPTED = {
  voucher: 'CARE15',
  successfullyCouponAppliedText: 'Saved',
  discount: 90,
  best_coupon: BEST,
}
const applyDiscount = jest.fn()
const navigateToCouponScreen = jest.fn()

beforeEach(() =>
  [applyDiscount, navigateToCouponScreen, jest.mocked(EventBroadcaster)].forEach(mock => mock.mockClear()),
)

/**
 * The given props come last, so a test can replace the screen name or either mock.
 */
const show = (props: Partial<ComponentProps<typeof CouponSection>>) =>
  showScreen(
    <CouponSection {...{ applyDiscount, navigateToCouponScreen }} screenName="MemberDetails" {...props} />,
    {
      name: 'MemberDetails',
    },
  )
const press = (text: string) => fireEventAsync.press(screen.getByText(text))

/**
 * The candidates that the table looks for. Filtering keeps this order, so the expected lists have
 * to follow it, whatever the order on the screen.
 */
const TEXTS = [
  'Offers',
  'Save 15% off with CARE15',
  'Save ₹15 with this coupon',
  'CARE15 applied',
  'View all coupons',
  'Apply coupon',
]

// The same voucher and best coupon appear with and without isChanging: the offer stays visible
// during the change and is hidden otherwise. An accepted code hides it as well. While loading, the
// title is gone but the best coupon remains.
test.each([
  ['no estimation', {}, ['Offers', 'Apply coupon']],
  ['a best coupon', { best_coupon: BEST }, ['Offers', 'Save 15% off with CARE15', 'View all coupons']],
  [
    'one in rupees, while loading',
    { best_coupon: { ...BEST, discountType: 1 }, isLoading: true },
    ['Save ₹15 with this coupon'],
  ],
  [
    'a code that nobody has accepted yet',
    { voucher: 'CARE15', best_coupon: BEST },
    ['Offers', 'View all coupons'],
  ],
  [
    'the best coupon while it is being applied',
    { voucher: 'CARE15', best_coupon: BEST, isChanging: true },
    ['Offers', 'Save 15% off with CARE15', 'View all coupons'],
  ],
  ['an accepted code', ACCEPTED, ['Offers', 'CARE15 applied', 'View all coupons']],
])('%s', async (_name, props, shown) => {
  await show(props)
  expect(TEXTS.filter(text => screen.queryByText(text))).toEqual(shown)
})

// The event says collapsed because it names the state before the press. The first argument of
// applyDiscount is undefined, as nothing is being removed, and the event's from is the screenName
// prop.
test('the best coupon tells more and is applied', async () => {
  await show({ best_coupon: BEST })
  await press('More Details')
  expect(screen.getByText('Up to ₹600')).toBeVisible()
  expect(broadcast(EventNames.couponMoreDetailsCollapsed)).toEqual([{ couponApplied: 'CARE15' }])

  await press('APPLY')
  expect(applyDiscount).toHaveBeenCalledWith(undefined, 'CARE15')
  expect(broadcast(EventNames.applyCouponListingPage)).toEqual([
    { coupon_code: 'CARE15', from: 'MemberDetails' },
  ])
})

// The mocked applyDiscount removes nothing, so the card still shows its coupon after Remove. That
// is why the second press reports the same 'applied' status and voucher as the first.
test('an applied coupon is removed, or leads to the list', async () => {
  const told = [{ from: 'MemberDetails', status: 'applied', voucher: 'CARE15' }]
  await show(ACCEPTED)
  await press('Remove')
  expect(applyDiscount).toHaveBeenCalledWith(true)
  expect(broadcast(EventNames.removeButtonClicked)).toEqual(told)

  await press('View all coupons')
  expect(navigateToCouponScreen).toHaveBeenCalled()
  expect(broadcast(EventNames.viewAllCouponsTitleClicked)).toEqual(told)
})
